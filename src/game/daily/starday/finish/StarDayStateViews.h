#pragma once

#include "engine/tweens/Sequence.h"
#include "game/daily/DailyLevelAnimationConfigs.h"
#include "game/daily/IEventStateView.h"
#include "kit/texts/Phrase.h"
#include "kit/widgets/pools/UIElementsPool.h"

class AppAnalytics;
class DailyMechanicButtonEffect;
class DailyMechanicsController;
class DialogsManager;
class EffectsPool;
class Image;
class ITimerController;
class Label;
class LightEffect;
class TimerView;

// Names the bonus rule of the day and tells how long it lasts.
class DailyMechanicMenuView : public PoolableUIElement
{
public:
    static DailyMechanicMenuView& Build(Node& parent);

    // Listeners are removed when the view is hidden.
    Event<> OnClick;

    void SetupTitle(Phrase title);
    void SetupEventIcon(std::string iconSprite);
    void SetupEventColor(Color color);
    void InitializeTimerController(ITimerController& timerController);
    Tween Show();
    Tween Hide();

    void OnReset() override;

private:
    Ref<Label> _titleText;
    Ref<Image> _eventIconImage;
    Ref<Image> _timerPanelImage;
    Ref<LightEffect> _lightEffect;
    Ref<TimerView> _timerView;
};

// Shows a DailyMechanicMenuView on its node during a Star Day. A tap on it opens the explanation.
class StarDayEventStateView : public Component, public IEventStateView
{
public:
    void Enter() override;
    void Exit() override;

private:
    void OnClick();

    const StarDayMechanicConfig _config;
    Service<DailyMechanicsController> _mechanics;
    Service<UIElementsPool> _pool;
    Service<DialogsManager> _dialogs;
    Service<AppAnalytics> _analytics;
    Ref<DailyMechanicMenuView> _mechanicView;
};

// Makes the button of its node golden and lets it glitter.
class StarDayPlayButtonView : public Component, public IEventStateView
{
public:
    void Enter() override;
    void Exit() override;

private:
    const StarDayMechanicConfig _config;
    Service<EffectsPool> _effects;
    Ref<DailyMechanicButtonEffect> _buttonEffect;
};
