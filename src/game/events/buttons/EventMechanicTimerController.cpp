#include "game/events/buttons/EventMechanicTimerController.h"

#include "base/math/Arithmetic.h"
#include "game/events/machine/EventMachineController.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/panels/Chips.h"

EventMechanicTimerController& EventMechanicTimerController::AddTo(Label& label, EventMechanicType type)
{
    auto& view = label.GetNode().Add<TimerView>();
    view.SetShortFormats("Timer.Format");
    view.SetEndText("Event.Finished");
    return label.GetNode().Parent()->Add<EventMechanicTimerController>(type, view);
}

void EventMechanicTimerController::Construct()
{
    _machine->EventChanged.Add(this, &EventMechanicTimerController::UpdateTimer);
}

int EventMechanicTimerController::TotalSeconds() const
{
    // After the clock was changed by decades, the seconds would not fit into an int.
    constexpr double longest = 2e9;
    return _controller ? RoundToInt(float(std::clamp(_controller->RestTime().TotalSeconds(), -longest, longest))) : 0;
}

bool EventMechanicTimerController::IsUpdateTimer() const
{
    return _controller && !_controller->IsExpired();
}

void EventMechanicTimerController::OnCreate()
{
    _timerView->Initialize(*this);
}

void EventMechanicTimerController::UpdateTimer(const EventMachineEvent& event)
{
    if (event.EventMechanicType != _type)
        return;
    UpdateTimerView();
    if (IsEnabled() && event.IsExpired())
        OnTimerEnd();
}

void EventMechanicTimerController::UpdateTimerView()
{
    if (BaseScheduleEventController* controller = _machine->Controller(_type))
        _controller = controller;
    _timerView->GetNode().SetActive(bool(_controller));
    _timerView->UpdateTimer(true);
}

Node& AddEventCountdown(Node& panel, EventMechanicType type)
{
    Node& line = panel.AddNode("TimeLine", Place::Top({792, 56}, 180));
    EventMechanicTimerController::AddTo(AddTimeWithIcon(line), type);
    return line;
}
