#pragma once

#include "base/container/Service.h"
#include "game/events/machine/schedule/EventMachineRemoteConfig.h"

class EventMachineEventsProvider;
class EventMachineLockProvider;
class EventMechanicsPlayerSettings;
class IEventMachineEventsSource;
class IInstallDateProvider;
class MyDtTime;

// Starts one sort of events when their time has come.
class IEventsProcessor
{
public:
    virtual ~IEventsProcessor() = default;

    virtual EventMachineEventMechanicType MechanicType() const = 0;
    // The lowest is asked first.
    virtual int UpdateOrder() const = 0;
    virtual void UpdateAllEvents(DateTime now) = 0;
    virtual bool CanStartAnyEvent(DateTime now) const = 0;
    // Checks only the dates, not whether the event is unlocked.
    virtual bool IsEventAvailable(EventMachineMechanicType type, DateTime now) const = 0;
};

class EventsProcessorBase : public Object, public IEventsProcessor
{
public:
    void UpdateAllEvents(DateTime now) override;
    bool CanStartAnyEvent(DateTime now) const override;
    bool IsEventAvailable(EventMachineMechanicType type, DateTime now) const override;

protected:
    // Called only for entries with this processor's MechanicType.
    virtual bool Handles(const EventMachineEventConfig& entry) const = 0;
    virtual EventMachineOperationResult CanStartUpdating() const { return EventMachineOperationResult::Success(); }
    // Checks whether other events keep this one from starting.
    virtual EventMachineOperationResult CanStartEvent(
        DateTime now, EventMachineMechanicType type, const EventMachineEventConfig& entry) const = 0;

    const EventMachineEventsProvider& RunningEvents() const { return *_eventsProvider; }

private:
    EventMachineEntries Events() const;
    void UpdateEvent(DateTime now, EventMachineMechanicType type, const EventMachineEventConfig& entry);
    EventMachineOperationResult CanStart(
        DateTime now, EventMachineMechanicType type, const EventMachineEventConfig& entry) const;
    EventMachineOperationResult CanStartEventCommon(
        DateTime now, EventMachineMechanicType type, const EventMachineEventConfig& entry) const;
    EventMachineOperationResult IsEventAvailableButLocked(
        DateTime now, EventMachineMechanicType type, const EventMachineEventConfig& entry) const;
    static void LogResult(const EventMachineOperationResult& result, const std::string& message);

    Service<const EventMachineLockProvider> _lockProvider;
    Service<EventMachineEventsProvider> _eventsProvider;
    Service<const IEventMachineEventsSource> _eventsSource;
    Service<EventMechanicsPlayerSettings> _settings;
    Service<const MyDtTime> _time;
    Service<const IInstallDateProvider> _installDate;
};
