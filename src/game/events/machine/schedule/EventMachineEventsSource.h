#pragma once

#include "game/events/machine/schedule/EventMachineRemoteConfig.h"

#include <set>

class EventMechanicsConfigSet;
class GlobalEventManager;

// The schedule that counts now.
class IEventMachineEventsSource
{
public:
    virtual ~IEventMachineEventsSource() = default;

    virtual const EventMachineEntries& Events() const = 0;
    virtual int WeeksCycle() const = 0;
    virtual bool IsUseWeekDelay() const = 0;
};

// The newest document, without the events that nothing can unlock.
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
    // Every fetch drops them again; the log says it once.
    std::set<EventMachineMechanicType> _reported;
};

// The events that the schedule named when the machine started; the trading event once for each season.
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
    // The next start window of a dated event that holds up others; invalid if there is no such event.
    EventMachineEventStartInfo GetNextSingleEvent(DateTime now) const;
    // The current or next start windows of the other such events that reach into the period.
    std::vector<EventMachineEventStartInfo> GetSingleEventsInPeriod(
        DateTime now, const DatePeriod& period, EventMachineMechanicType without) const;

    // An event without an entry is an error.
    const EventMachineEventConfig& GetConfig(EventMachineMechanicType type) const;
    EventMachineEntries GetConfigs(EventMechanicType type) const;

private:
    using SingleEntries = std::vector<const EventMachineSingleEventConfig*>;

    SingleEntries GetBlockingSingleEntries(EventMachineMechanicType without) const;
    // Within the year of that date.
    static EventMachineEventStartInfo GetNextEvent(DateTime now, const SingleEntries& entries);

    const IEventMachineEventsSource& _eventsSource;
};
