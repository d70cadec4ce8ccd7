#pragma once

#include "engine/tweens/Sequence.h"

class CoinView;
class GameAquariumShellsCountView;
class MoneyBoxController;
class MoneyBoxGameView;
class SoundManager;
class UIElementsPool;
struct CompleteGameInfo;

// Shows what a level brings besides points: a shell and coins for the money box, which fly from the medal to their
// counters.
class FinalScreenGoodsAnimator : public Component
{
public:
    // The goods fly out of the middle of source. onPlay runs when the player leaves the aquarium to earn shells.
    static FinalScreenGoodsAnimator& Build(Node& parent, Node& source, Callback<> onPlay);

    Sequence PlayCollectAnimation(const CompleteGameInfo& info, bool isScoringLevel);
    Tween GetFadeAnimation();
    // A tap on a counter opens another screen, so taps are allowed only once this one is complete.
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
