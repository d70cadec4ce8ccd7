#pragma once

#include "game/events/CustomEventType.h"
#include "game/events/EventMechanicType.h"

namespace EventMachineMapper
{
// What the schedule calls a season; no season is an error.
EventMachineMechanicType MapFromCustomEventType(CustomEventType type);
}
