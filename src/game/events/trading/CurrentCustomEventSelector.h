#pragma once

#include "game/events/machine/EventMachineMapper.h"
#include "game/events/machine/running/EventMachineEventsProvider.h"
#include "game/events/trading/CustomEventViewConfigs.h"

// Selects the season of an event that is starting.
class ICurrentCustomEventSelector
{
public:
    virtual ~ICurrentCustomEventSelector() = default;
    virtual CustomEventType SelectCurrentEvent() const = 0;
};

// Selects the season that the schedule has started.
class CurrentCustomEventSelector : public Object, public ICurrentCustomEventSelector
{
public:
    explicit CurrentCustomEventSelector(EventMachineEventsProvider& events) : _events(events) {}

    CustomEventType SelectCurrentEvent() const override
    {
        const EventRecord event = _events.GetActiveEvent(EventMechanicType::CustomEvent);
        return event ? EventMachineMapper::MapToCustomEventType(event->EventMachineMechanicType)
                     : CustomEventType::None;
    }

private:
    EventMachineEventsProvider& _events;
};

// Selects the season that the view configuration names.
class CurrentCustomEventSelectorRemoteConfig : public Object, public ICurrentCustomEventSelector
{
public:
    explicit CurrentCustomEventSelectorRemoteConfig(const CustomEventViewRemoteConfig& config) : _config(config) {}

    CustomEventType SelectCurrentEvent() const override
    {
        return CustomEventViewConfigRemote::GetCustomEventType(_config.GetConfigData().EventKey);
    }

private:
    const CustomEventViewRemoteConfig& _config;
};
