#pragma once

#include "game/events/machine/schedule/EventMachineRemoteConfig.h"

#include <set>

class EventMechanicsConfigSet;
class GlobalEventManager;

// The schedule that is currently in use.
class IEventMachineEventsSource
{
public:
    virtual ~IEventMachineEventsSource() = default;

    virtual const EventMachineEntries& Events() const = 0;
    virtual int WeeksCycle() const = 0;
    virtual bool IsUseWeekDelay() const = 0;
};

// The newest schedule, without the events that have no unlock level.
class EventMachineEventsSourceRemoteConfig : public Object, public IEventMachineEventsSource
{
public:
    EventMachineEventsSourceRemoteConfig(
        const EventMachineRemoteConfig& document, const EventMechanicsConfigSet& mechanics, GlobalEventManager& events);

    const EventMachineEntries& Events() const override { return _config.Events; }
    int WeeksCycle() const override { return _config.WeeksCycle; }
    bool IsUseWeekDelay() const override { return _config.IsUseWeekDelay; }

private:
    void OnRemoteDataFetched();

    const EventMachineRemoteConfig& _document;
    const EventMechanicsConfigSet& _mechanics;
    EventMachineConfig _config;
    // Events that the log already reports as dropped. Every fetch drops them again, but they are logged only once.
    std::set<EventMachineMechanicType> _reported;
};

// The types of the events that were in the schedule when the event machine started. The trading event is listed once
// for each of its seasons.
class EventMachineEventTypesProvider : public Object
{
public:
    explicit EventMachineEventTypesProvider(const IEventMachineEventsSource& source) : _eventsSource(source) {}

    void Initialize();
    const std::vector<EventMechanicType>& EventMechanicTypes() const { return _types; }

private:
    const IEventMachineEventsSource& _eventsSource;
    std::vector<EventMechanicType> _types;
};

// Questions about the schedule as a whole.
class EventMachineEventUtilities : public Object
{
public:
    explicit EventMachineEventUtilities(const IEventMachineEventsSource& source) : _eventsSource(source) {}

    std::vector<EventMachineMechanicType> GetNoParallelTypes() const;
    // The next period in which a dated event that blocks others may start. Invalid if there is no such event.
    EventMachineEventStartInfo GetNextSingleEvent(DateTime now) const;
    // The same for all other such events, as far as their current or next start period overlaps the given one.
    std::vector<EventMachineEventStartInfo> GetSingleEventsInPeriod(
        DateTime now, const DatePeriod& period, EventMachineMechanicType without) const;

    // An event without an entry is an error.
    const EventMachineEventConfig& GetConfig(EventMachineMechanicType type) const;
    EventMachineEntries GetConfigs(EventMechanicType type) const;

private:
    using SingleEntries = std::vector<const EventMachineSingleEventConfig*>;

    SingleEntries GetBlockingSingleEntries(EventMachineMechanicType without) const;
    // Looks only within the year of the given date.
    static EventMachineEventStartInfo GetNextEvent(DateTime now, const SingleEntries& entries);

    const IEventMachineEventsSource& _eventsSource;
};
