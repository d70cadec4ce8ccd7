#pragma once

#include "engine/tweens/Tween.h"
#include "game/rewards/inventory/GoodsCounters.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class EventMachineController;
class GameRouterController;
class Label;
class MarathonEventController;
class MarathonEventDialogContentAnimator;
class MarathonPlayerSettings;

// Score, record and steps of the marathon. Opening it gives the rewards of the steps that were reached.
class MarathonEventDialogController : public BaseDialogController
{
public:
    static MarathonEventDialogController& Build(Node& parent);

    void OnSetup() override;
    void OnReset() override;

private:
    std::optional<AudioName> GetShowDialogAudioName() const override;
    void OnDialogAnimationComplete() override;
    void ShowScore();
    void OnProgressShown(float progress);

    Service<EventMachineController> _machine;
    Service<MarathonEventController> _marathon;
    Service<MarathonPlayerSettings> _settings;
    Service<AppAnalytics> _analytics;
    Service<InputController> _input;
    Service<const GameRouterController> _router;
    GoodsCounters _counters;
    Ref<Label> _score;
    Ref<Label> _record;
    Ref<Label> _message;
    Ref<MarathonEventDialogContentAnimator> _ladder;
    Tween _replay;
};
