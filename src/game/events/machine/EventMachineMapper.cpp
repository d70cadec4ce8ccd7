#include "game/events/machine/EventMachineMapper.h"

namespace
{
struct EventNames
{
    EventMachineMechanicType Machine;
    EventMechanicType Mechanic;
    CustomEventType Season = CustomEventType::None;
};

constexpr EventNames MechanicTypesMapper[] = {
    {EventMachineMechanicType::Bingo, EventMechanicType::Bingo},
    {EventMachineMechanicType::FakeContest, EventMechanicType::FakeContest},
    {EventMachineMechanicType::CustomEventSummer, EventMechanicType::CustomEvent, CustomEventType::SummerParadise},
    {EventMachineMechanicType::CustomEventAutumn, EventMechanicType::CustomEvent, CustomEventType::AutumnFair},
    {EventMachineMechanicType::Christmas, EventMechanicType::Christmas},
    {EventMachineMechanicType::ChristmasPromotion, EventMechanicType::ChristmasPromotion},
    {EventMachineMechanicType::CustomEventHalloween, EventMechanicType::CustomEvent, CustomEventType::Halloween},
    {EventMachineMechanicType::CustomEventWinter, EventMechanicType::CustomEvent, CustomEventType::Winter},
    {EventMachineMechanicType::CustomEventNewYear, EventMechanicType::CustomEvent, CustomEventType::NewYear},
    {EventMachineMechanicType::CustomEventSpringVibes, EventMechanicType::CustomEvent, CustomEventType::SpringVibes},
    {EventMachineMechanicType::CustomEventHolidayOfMiracles, EventMechanicType::CustomEvent,
     CustomEventType::HolidayOfMiracles},
    {EventMachineMechanicType::Calendar, EventMechanicType::Calendar},
    {EventMachineMechanicType::KnowledgeEvent, EventMechanicType::KnowledgeEvent},
};
}

std::optional<EventMechanicType> EventMachineMapper::FindEventMechanicType(EventMachineMechanicType machineType)
{
    for (const EventNames& names : MechanicTypesMapper)
        if (names.Machine == machineType)
            return names.Mechanic;
    return {};
}

EventMechanicType EventMachineMapper::MapToEventMechanicType(EventMachineMechanicType machineType)
{
    if (const auto type = FindEventMechanicType(machineType))
        return *type;
    throw MissingKey("no event stands behind " + EnumName(machineType));
}

std::vector<EventMachineMechanicType> EventMachineMapper::MapToEventMachineMechanicType(EventMechanicType mechanicType)
{
    std::vector<EventMachineMechanicType> types;
    for (const EventNames& names : MechanicTypesMapper)
        if (names.Mechanic == mechanicType)
            types.push_back(names.Machine);
    return types;
}

EventMachineMechanicType EventMachineMapper::MapFromCustomEventType(CustomEventType customEventType)
{
    for (const EventNames& names : MechanicTypesMapper)
        if (names.Season == customEventType && names.Season != CustomEventType::None)
            return names.Machine;
    throw RangeError("Unknown CustomEventType");
}

CustomEventType EventMachineMapper::MapToCustomEventType(EventMachineMechanicType machineType)
{
    for (const EventNames& names : MechanicTypesMapper)
        if (names.Machine == machineType && names.Season != CustomEventType::None)
            return names.Season;
    throw RangeError("Unknown CustomEventType");
}
