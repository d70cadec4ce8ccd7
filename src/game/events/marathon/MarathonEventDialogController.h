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

// Score, record and steps of the marathon. Opening it pays the steps that were reached.
class MarathonEventDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static MarathonEventDialogController& Build(Node& parent);

    void Construct(
        EventMachineController& machine, MarathonEventController& marathon, MarathonPlayerSettings& settings,
        AppAnalytics& analytics, InputController& input, const GameRouterController& router);

    void OnSetup() override;
    void OnReset() override;

private:
    std::optional<AudioName> GetShowDialogAudioName() const override;
    void OnDialogAnimationComplete() override;
    void ShowScore();
    void OnProgressShown(float progress);

    EventMachineController* _machine = nullptr;
    MarathonEventController* _marathon = nullptr;
    MarathonPlayerSettings* _settings = nullptr;
    AppAnalytics* _analytics = nullptr;
    InputController* _touches = nullptr;
    const GameRouterController* _router = nullptr;
    GoodsCounters _counters;
    Ref<Label> _score;
    Ref<Label> _record;
    Ref<Label> _message;
    Ref<MarathonEventDialogContentAnimator> _ladder;
    Tween _replay;
};
