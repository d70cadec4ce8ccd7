#pragma once

#include "engine/nodes/Component.h"
#include "kit/texts/LocalizedText.h"
#include "kit/time/timers/ITimerController.h"
#include "kit/time/timers/TimerView.h"

// Shows the time left on the label of its node: in days and hours, and on the last day as a clock. Between two weeks it
// says that the next one starts soon.
class TournamentTimerSwitcher : public Component
{
public:
    static TournamentTimerSwitcher& AddTo(Label& label);

    void Initialize(ITimerController* timerController);
    void TrySwitch();
    void OnUpdate(float seconds) override;

private:
    Ref<ITimerController> _timerController;
    std::optional<bool> _showsHours;
    float _timer = 0;
};
