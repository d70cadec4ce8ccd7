#pragma once

#include "engine/tweens/Sequence.h"

class CoinView;
class GameAquariumShellsCountView;
class MoneyBoxController;
class MoneyBoxGameView;
class SoundManager;
class UIElementsPool;
struct CompleteGameInfo;

// What a level brings beside its points: a shell, and coins for the money box. They fly from the medal to where they
// are counted.
class FinalScreenGoodsAnimator : public Component
{
public:
    // They fly from the middle of a node. The call comes when the player leaves the aquarium to earn shells.
    static FinalScreenGoodsAnimator& Build(Node& parent, Node& source, Callback<> onPlay);

    Sequence PlayCollectAnimation(const CompleteGameInfo& info, bool isScoringLevel);
    Tween GetFadeAnimation();
    // The counters lead elsewhere only while the screen stands.
    void EnableViewInteraction();
    void DisableViewInteraction();

private:
    Sequence CollectShell();
    Sequence CollectCoins();
    void OnCoinArrive(CoinView* coin);
    void ShowMoneyBoxCoins(int coins);

    Service<const MoneyBoxController> _moneyBox;
    Service<UIElementsPool> _pool;
    Service<SoundManager> _sounds;
    Ref<Node> _source;
    Ref<MoneyBoxGameView> _moneyBoxView;
    Ref<GameAquariumShellsCountView> _shells;
    int _shownCoins = 0;
};
