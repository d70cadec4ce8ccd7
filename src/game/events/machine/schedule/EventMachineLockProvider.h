#pragma once

#include "game/events/machine/EventMechanicsConfigSet.h"
#include "game/events/machine/schedule/EventMachineEventConfig.h"

class EventMachineEventsProvider;
class EventScheduleAvailableEventsProvider;

class ILockEventsProvider
{
public:
    virtual ~ILockEventsProvider() = default;

    virtual bool IsLocked(EventMechanicType type) const = 0;
};

// An event unlocks when the player reaches its level.
class LockEventsProviderConfigSet : public Object, public ILockEventsProvider
{
public:
    explicit LockEventsProviderConfigSet(const EventMechanicsConfigSet& configSet) : _configSet(configSet) {}

    bool IsLocked(EventMechanicType type) const override { return !_configSet.IsEventMechanicUnlocked(type); }

private:
    const EventMechanicsConfigSet& _configSet;
};

// Whether this player can get an event of a certain kind at all, regardless of the date.
class EventMachineLockProvider : public Object
{
public:
    EventMachineLockProvider(
        const EventScheduleAvailableEventsProvider& available, const ILockEventsProvider& locks,
        const EventMachineEventsProvider& events)
        : _availableEventsProvider(available),
          _lockEventsProvider(locks),
          _eventOperations(events)
    {
    }

    EventMachineOperationResult IsUnlocked(EventMechanicType type) const;

private:
    const EventScheduleAvailableEventsProvider& _availableEventsProvider;
    const ILockEventsProvider& _lockEventsProvider;
    const EventMachineEventsProvider& _eventOperations;
};
