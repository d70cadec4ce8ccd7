#include "game/events/machine/schedule/EventMachineRemoteConfig.h"

#include "base/text/Format.h"
#include "game/events/machine/EventMachineMapper.h"

namespace
{
std::shared_ptr<const EventMachineEventConfig> ReadScheduleEntry(const Json& entry, int weeksCycle)
{
    const auto type = ReadRecord<EventMachineEventType>(entry.At("type"));
    std::shared_ptr<const EventMachineEventConfig> config;
    if (type == EventMachineEventType::Single)
        config = std::make_shared<EventMachineSingleEventConfig>(ReadRecord<EventMachineSingleEventConfig>(entry));
    else if (type != EventMachineEventType::Cyclical)
        throw FormatError(Format("Couldn't find EventMachineEventType {0}", int(type)));
    else if (weeksCycle < 1)
        throw RangeError("the cycle has no weeks");
    else
        config = std::make_shared<EventMachineCyclicalEventConfig>(ReadRecord<EventMachineCyclicalEventConfig>(entry));
    config->Validate();
    return config;
}
}

void EventMachineConfig::Fields(Archive& a)
{
    std::optional<OrderedMap<std::string, Json>> entries;
    a("weeks_cycle", WeeksCycle);
    a("weeks_cycle_start", IsUseWeekDelay);
    a("events", entries);
    if (!entries)
        throw FormatError("the schedule has no \"events\"");

    for (const auto& [name, entry] : *entries)
        try
        {
            const auto type = ParseEnum<EventMachineMechanicType>(name);
            // Throws if the game has no event of this name.
            EventMachineMapper::MapToEventMechanicType(type);
            // The operator can remove an event from the schedule by emptying its lists.
            if (auto config = ReadScheduleEntry(entry, WeeksCycle); config->HasDates())
                Events.Add(type, std::move(config));
        }
        catch (const std::exception& error)
        {
            throw FormatError(name + ": " + error.what());
        }
}
