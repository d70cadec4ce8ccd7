#pragma once

#include "engine/nodes/Component.h"
#include "engine/pools/PoolableObject.h"
#include "engine/tweens/Sequence.h"
#include "game/daily/DailyLevelAnimationConfigs.h"

class CharacterStarDayHintView;
class DailyMechanicCounterView;
class DailyMechanicEffectScreen;
class ScreensPool;
class UIElementsPool;
class WordCharacterController;
class WordsBoardController;

// What the player sees of the Star Day in a level: the counter, the starfish that throw stars, and the glitter.
class StarDayMechanicGameAnimator : public Component
{
public:
    StarDayMechanicGameAnimator(Node& counterAnchor, Node& gamePanel);

    Sequence PlayShowDailyMechanicCounterAnimation();
    Sequence PlayShowInventoryCounterAnimation(int itemsCount);
    Tween PlayDecreaseCounterAnimation(int startItemsAmount, int itemsAmount);
    // Without a counter these three do nothing.
    Sequence PlayHideCounterAnimation();
    void ShowTutorial(Callback<> onClick);
    void HideTutorial();

    // A starfish spins on the first letter, throws the stars onto the others, and leaves its letter open.
    Sequence PlayAppearAnimation(WordCharacterController& firstCharacter, const std::vector<Ref<Node>>& starViews);
    // Its animations must have been stopped before.
    void ResetAnimator();

    void StartStarDayEffect();
    // Lets the glitter cover the final screen as well.
    void DisableStarDayEffectHeader();
    void HideStarDayEffect();
    void StopStarDayEffect();

private:
    DailyMechanicCounterView& CreateCounterView();
    void ResetCounterView();
    Sequence GetStarHintAnimation(CharacterStarDayHintView& hint, WordCharacterController& firstCharacter);
    Sequence GetGenerateStarsAnimation(const std::vector<Ref<Node>>& starViews, Node& hint);
    Sequence GetStarViewAnimation(Node& star, Node& hint);

    const StarDayMechanicConfig _config;
    Ref<Node> _counterAnchor;
    Ref<Node> _gamePanel;
    Service<WordsBoardController> _board;
    Service<UIElementsPool> _pool;
    Service<ScreensPool> _screens;

    std::vector<PoolRef<CharacterStarDayHintView>> _hintStarViews;
    std::vector<Ref<Node>> _thrownStars;
    Ref<DailyMechanicCounterView> _counterView;
    Ref<DailyMechanicEffectScreen> _effectScreen;
};
