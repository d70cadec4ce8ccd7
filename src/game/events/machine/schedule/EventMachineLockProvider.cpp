#include "game/events/machine/schedule/EventMachineLockProvider.h"

#include "game/events/machine/EventMechanicResolvers.h"
#include "game/events/machine/running/EventMachineEventsProvider.h"

EventMachineOperationResult EventMachineLockProvider::IsUnlocked(EventMechanicType type) const
{
    if (_lockEventsProvider.IsLocked(type))
        return EventMachineOperationResult::Error("Event is not unlocked yet");
    if (!_availableEventsProvider.ContainsEvent(type))
        return EventMachineOperationResult::Error("Event is no available in SoftLaunch");
    if (_eventOperations.HasActiveEvent(type))
        return EventMachineOperationResult::Error("Event is active already");
    return EventMachineOperationResult::Success();
}
