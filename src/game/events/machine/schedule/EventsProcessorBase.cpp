#include "game/events/machine/schedule/EventsProcessorBase.h"

#include "base/log/Dbg.h"
#include "base/log/GameExceptions.h"
#include "game/events/machine/BaseScheduleEventController.h"
#include "game/events/machine/EventMachineMapper.h"
#include "game/events/machine/EventMechanicsPlayerSettings.h"
#include "game/events/machine/running/EventMachineEventsProvider.h"
#include "game/events/machine/schedule/EventMachineEventsSource.h"
#include "game/events/machine/schedule/EventMachineLockProvider.h"
#include "game/events/machine/schedule/InstallDateProviders.h"
#include "kit/time/MyDtTime.h"

void EventsProcessorBase::UpdateAllEvents(DateTime now)
{
    // An event that started while the clock was ahead may start again when its real week has come.
    for (const auto& [type, entry] : Events())
        if (const DateTime start = _settings->LastStartDate(type); _time->CorrectSavedDate(start) != start)
            _settings->SetLastStartWeek(type, -1);
    if (const auto result = CanStartUpdating(); result.IsNotSuccess())
        return LogResult(result, "Can't start updating " + ClassName(typeid(*this)));
    for (const auto& entry : Events())
        Guarded(EventMachineTag, [&] { UpdateEvent(now, entry.first, *entry.second); });
}

bool EventsProcessorBase::CanStartAnyEvent(DateTime now) const
{
    for (const auto& [type, entry] : Events())
        if (CanStart(now, type, *entry).IsSuccess)
            return true;
    return false;
}

bool EventsProcessorBase::IsEventAvailable(EventMachineMechanicType type, DateTime now) const
{
    const EventMachineEntries entries = Events();
    return entries.Contains(type) && IsEventAvailableButLocked(now, type, *entries.At(type)).IsSuccess;
}

EventMachineEntries EventsProcessorBase::Events() const
{
    EventMachineEntries entries;
    for (const auto& [type, entry] : _eventsSource->Events())
        if (entry->MechanicType == MechanicType() && Handles(*entry))
            entries.Add(type, entry);
    return entries;
}

void EventsProcessorBase::UpdateEvent(DateTime now, EventMachineMechanicType type, const EventMachineEventConfig& entry)
{
    const EventMachineOperationResult result = CanStart(now, type, entry);
    if (result.IsNotSuccess())
        return LogResult(result, Format("Can't start event {0}", EnumName(type)));
    _eventsProvider->StartEvent(entry.ToEvent(type, now));
    _settings->SetLastStartWeek(type, result.WeekNumber);
    _settings->LastStartDate(type) = now;
}

EventMachineOperationResult EventsProcessorBase::CanStart(
    DateTime now, EventMachineMechanicType type, const EventMachineEventConfig& entry) const
{
    const EventMachineOperationResult common = CanStartEventCommon(now, type, entry);
    if (common.IsNotSuccess())
        return common;
    EventMachineOperationResult result = CanStartEvent(now, type, entry);
    result.WeekNumber = common.WeekNumber;
    return result;
}

EventMachineOperationResult EventsProcessorBase::CanStartEventCommon(
    DateTime now, EventMachineMechanicType type, const EventMachineEventConfig& entry) const
{
    const auto lock = _lockProvider->IsUnlocked(EventMachineMapper::MapToEventMechanicType(type));
    return lock.IsSuccess ? IsEventAvailableButLocked(now, type, entry) : lock;
}

EventMachineOperationResult EventsProcessorBase::IsEventAvailableButLocked(
    DateTime now, EventMachineMechanicType type, const EventMachineEventConfig& entry) const
{
    return entry.CanStartAt(
        {now, _installDate->InstallDate(), _eventsSource->IsUseWeekDelay(), _eventsSource->WeeksCycle(),
         _settings->GetLastStartWeek(type)});
}

void EventsProcessorBase::LogResult(const EventMachineOperationResult& result, const std::string& message)
{
    Dbg::Log(EventMachineTag, message + " : " + result.ToLogMessage());
}
