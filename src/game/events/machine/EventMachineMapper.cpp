#include "game/events/machine/EventMachineMapper.h"

EventMachineMechanicType EventMachineMapper::MapFromCustomEventType(CustomEventType type)
{
    switch (type)
    {
    case CustomEventType::SummerParadise:
        return EventMachineMechanicType::CustomEventSummer;
    case CustomEventType::AutumnFair:
        return EventMachineMechanicType::CustomEventAutumn;
    case CustomEventType::Halloween:
        return EventMachineMechanicType::CustomEventHalloween;
    case CustomEventType::Winter:
        return EventMachineMechanicType::CustomEventWinter;
    case CustomEventType::NewYear:
        return EventMachineMechanicType::CustomEventNewYear;
    case CustomEventType::SpringVibes:
        return EventMachineMechanicType::CustomEventSpringVibes;
    case CustomEventType::HolidayOfMiracles:
        return EventMachineMechanicType::CustomEventHolidayOfMiracles;
    default:
        throw RangeError("Unknown CustomEventType");
    }
}
