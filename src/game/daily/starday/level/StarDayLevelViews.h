#pragma once

#include "engine/tweens/Sequence.h"
#include "game/daily/DailyLevelAnimationConfigs.h"
#include "kit/texts/Phrase.h"
#include "kit/widgets/pools/ScreensPool.h"
#include "kit/widgets/pools/UIElementsPool.h"

class AppearCounterAnimator;
class Chip;
class GameElementTutorial;
class Image;

// The starfish on the first letter of a word.
class CharacterStarDayHintView : public PoolableUIElement
{
public:
    static CharacterStarDayHintView& Build(Node& parent);

    void Setup(Vec2 cellSize, float startAngle, float startScale);
    void OnReset() override { GetNode().ClearLayer(); }
};

// The counter that slides in while starfish open letters. It shows how many the player has, unless they are free today.
class DailyMechanicCounterView : public PoolableUIElement
{
public:
    static DailyMechanicCounterView& Build(Node& parent);

    void Setup(std::string mechanicSprite, const DailyMechanicSounds& sounds);
    void SwitchDailyMechanicView();
    void SwitchInventoryView(int itemsCount);

    Sequence ShowCounter();
    Sequence HideCounter();
    Tween DecreaseCounter(int startItemsAmount, int itemsAmount);

    // A tap anywhere calls back, once.
    void ShowTutorial(Phrase tutorialMessage, Callback<> onClick);
    void HideTutorial();

    void OnReset() override { HideTutorial(); }

private:
    void SetItemsCount(int itemsCount);
    void OnClick() { std::exchange(_onTutorialClick, {})(); }

    Ref<Image> _mechanicImage;
    Ref<Image> _backgroundIcon;
    Ref<Chip> _counterPanel;
    Ref<GameElementTutorial> _tutorial;
    Ref<AppearCounterAnimator> _counterAnimator;
    DailyMechanicSounds _counterSounds{};
    Callback<> _onTutorialClick;
};

// A faint glitter over the level, for as long as the day lasts.
class DailyMechanicEffectScreen : public PoolableScreen
{
public:
    static DailyMechanicEffectScreen& Build(Node& parent);

    void Setup(std::string sprite);
    // EnableHeader keeps the glitter out of the header, DisableHeader lets it cover the whole screen.
    void EnableHeader();
    void DisableHeader();
    Tween HideScreenAnimate();

    void OnSetup() override;
    void OnReset() override;
    void OnResize() override { SetHeaderHeight(_headerHeight); }

private:
    void MoveHeader(float height, float seconds);
    void SetHeaderHeight(float height);

    Ref<ParticleView> _particles;
    float _headerHeight = 0;
};
