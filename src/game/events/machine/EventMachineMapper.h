#pragma once

#include "game/events/CustomEventType.h"
#include "game/levels/EventMechanicType.h"

// Between the three ways to name an event: by the game, by the schedule and by its season.
namespace EventMachineMapper
{
// Nothing for a name of the schedule that no event of the game stands behind.
std::optional<EventMechanicType> FindEventMechanicType(EventMachineMechanicType machineType);
// The same; such a name is an error.
EventMechanicType MapToEventMechanicType(EventMachineMechanicType machineType);
std::vector<EventMachineMechanicType> MapToEventMachineMechanicType(EventMechanicType mechanicType);

// What is no season is an error.
EventMachineMechanicType MapFromCustomEventType(CustomEventType customEventType);
CustomEventType MapToCustomEventType(EventMachineMechanicType machineType);
}
