#include "game/events/machine/running/EventMachineEventTimers.h"

#include "base/text/Format.h"
#include "kit/time/MyDtTime.h"

namespace
{
std::string MainTimerName(EventMachineMechanicType type)
{
    return Format("_EventTimer_{0}_MainTimer", EnumName(type));
}

std::string PostTimerName(EventMachineMechanicType type)
{
    return Format("_EventTimer_{0}_PostTimer", EnumName(type));
}
}

void EventMachineEventTimers::AddMainEventTimer(const EventMachineEvent& event)
{
    const EventMachineMechanicType type = event.EventMachineMechanicType;
    AddTimer(_mainEventTimers, event.MainDuration, MainTimerName(type), type);
}

void EventMachineEventTimers::AddPostEventTimer(const EventMachineEvent& event)
{
    const EventMachineMechanicType type = event.EventMachineMechanicType;
    AddTimer(_postEventTimers, event.PostDuration(), PostTimerName(type), type);
}

void EventMachineEventTimers::SetMainEventTimerEnd(EventMachineMechanicType type, DateTime time)
{
    for (const EventMechanicTimer& timer : _mainEventTimers)
        if (timer.MechanicType == type)
            timer.TimerController->SetInterval(_time.Now() - time);
}

void EventMachineEventTimers::Tick()
{
    UpdateTimers(_mainEventTimers, EventPostStarted);
    UpdateTimers(_postEventTimers, EventEnd);
}

void EventMachineEventTimers::AddTimer(
    Timers& timers, const DatePeriod& period, const std::string& name, EventMachineMechanicType type)
{
    RemoveTimer(timers, type);
    const std::shared_ptr<RealTimeTimerController> timer = _timerFactory.NewTimer(name);
    // Forgets what an earlier run has left under this name.
    timer->StopTimer();
    timer->StartTimer(period.Start, period.Diff());
    timers.push_back({type, timer});
}

void EventMachineEventTimers::RemoveTimer(Timers& timers, EventMachineMechanicType type)
{
    std::erase_if(timers, [&](const EventMechanicTimer& timer) { return timer.MechanicType == type; });
}

// Listeners of onEnd may remove any other timer, so the index is checked again each time.
void EventMachineEventTimers::UpdateTimers(Timers& timers, const Event<EventMachineMechanicType>& onEnd)
{
    for (size_t i = timers.size(); i-- > 0;)
    {
        if (i >= timers.size())
            continue;
        const EventMechanicTimer timer = timers[i];
        timer.TimerController->UpdateTimer();
        if (timer.TimerController->IsUpdateTimer())
            continue;
        RemoveTimer(timers, timer.MechanicType);
        onEnd(timer.MechanicType);
    }
}
