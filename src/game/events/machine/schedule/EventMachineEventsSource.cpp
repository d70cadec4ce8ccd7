#include "game/events/machine/schedule/EventMachineEventsSource.h"

#include "base/log/Dbg.h"
#include "game/events/machine/BaseScheduleEventController.h"
#include "game/events/machine/EventMachineMapper.h"
#include "game/events/machine/EventMechanicsConfigSet.h"
#include "kit/application/GlobalEventManager.h"

EventMachineEventsSourceRemoteConfig::EventMachineEventsSourceRemoteConfig(
    const EventMachineRemoteConfig& document, const EventMechanicsConfigSet& mechanics, GlobalEventManager& events)
    : _document(document),
      _mechanics(mechanics)
{
    events.OnRemoteDataFetched.Add(this, &EventMachineEventsSourceRemoteConfig::OnRemoteDataFetched);
    OnRemoteDataFetched();
}

void EventMachineEventsSourceRemoteConfig::OnRemoteDataFetched()
{
    _config = _document.GetConfigData();
    for (const EventMachineMechanicType type : _config.Events.Keys())
        if (!_mechanics.Models().Contains(EventMachineMapper::MapToEventMechanicType(type)))
        {
            if (_reported.insert(type).second)
                Dbg::LogWarning(EventMachineTag, EnumName(type) + " is dropped: it has no unlock level");
            _config.Events.Remove(type);
        }
}

void EventMachineEventTypesProvider::Initialize()
{
    _types.clear();
    for (const EventMachineMechanicType type : _eventsSource.Events().Keys())
        _types.push_back(EventMachineMapper::MapToEventMechanicType(type));
}

std::vector<EventMachineMechanicType> EventMachineEventUtilities::GetNoParallelTypes() const
{
    std::vector<EventMachineMechanicType> types;
    for (const auto& [type, entry] : _eventsSource.Events())
        if (!entry->IsParallelEvents)
            types.push_back(type);
    return types;
}

EventMachineEventStartInfo EventMachineEventUtilities::GetNextSingleEvent(DateTime now) const
{
    const SingleEntries entries = GetBlockingSingleEntries(EventMachineMechanicType::None);
    const EventMachineEventStartInfo next = GetNextEvent(now, entries);
    return next.IsInvalid() ? GetNextEvent(DateTime(now.Year() + 1, 1, 1), entries) : next;
}

std::vector<EventMachineEventStartInfo> EventMachineEventUtilities::GetSingleEventsInPeriod(
    DateTime now, const DatePeriod& period, EventMachineMechanicType without) const
{
    std::vector<EventMachineEventStartInfo> found;
    for (const EventMachineSingleEventConfig* entry : GetBlockingSingleEntries(without))
        if (const auto start = entry->GetCurrentOrNextEventStartPeriod(now); start.Duration.Overlaps(period))
            found.push_back(start);
    return found;
}

const EventMachineEventConfig& EventMachineEventUtilities::GetConfig(EventMachineMechanicType type) const
{
    return *_eventsSource.Events().At(type);
}

EventMachineEntries EventMachineEventUtilities::GetConfigs(EventMechanicType type) const
{
    EventMachineEntries entries;
    for (const EventMachineMechanicType machineType : EventMachineMapper::MapToEventMachineMechanicType(type))
        entries.Add(machineType, _eventsSource.Events().At(machineType));
    return entries;
}

EventMachineEventUtilities::SingleEntries EventMachineEventUtilities::GetBlockingSingleEntries(
    EventMachineMechanicType without) const
{
    SingleEntries entries;
    for (const auto& [type, entry] : _eventsSource.Events())
    {
        const auto* single = dynamic_cast<const EventMachineSingleEventConfig*>(entry.get());
        if (single && !single->IsParallelEvents && type != without)
            entries.push_back(single);
    }
    return entries;
}

EventMachineEventStartInfo EventMachineEventUtilities::GetNextEvent(DateTime now, const SingleEntries& entries)
{
    EventMachineEventStartInfo next = EventMachineEventStartInfo::Invalid();
    for (const EventMachineSingleEventConfig* entry : entries)
        for (const DatePeriod& window : entry->EnumerateStartPeriods(now.Year()))
            if (window.Start >= now && (next.IsInvalid() || window.Start < next.Duration.Start))
                next = {window, entry->Priority};
    return next;
}
