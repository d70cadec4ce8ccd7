#pragma once

#include "game/events/CustomEventType.h"
#include "game/levels/EventMechanicType.h"

// Converts between the three names of an event: the game's, the schedule's and that of its season.
namespace EventMachineMapper
{
// Empty if the game has no event for this name of the schedule.
std::optional<EventMechanicType> FindEventMechanicType(EventMachineMechanicType machineType);
// The same, but throws if there is no such event.
EventMechanicType MapToEventMechanicType(EventMachineMechanicType machineType);
std::vector<EventMachineMechanicType> MapToEventMachineMechanicType(EventMechanicType mechanicType);

// Both throw if the argument is not a season.
EventMachineMechanicType MapFromCustomEventType(CustomEventType customEventType);
CustomEventType MapToCustomEventType(EventMachineMechanicType machineType);
}
