#pragma once

#include "game/events/letters/BaseEventMechanicController.h"
#include "services/device/InternetConnectionInfoService.h"

#include <map>

// Knows which mechanic each timed event has in levels, and whether it needs a connection.
class EventMechanicsScheduleController : public Component
{
public:
    void AddMechanic(
        EventMechanicType type, ScheduledEventMechanicController& mechanic, bool isAvailableOnNoInternet = true)
    {
        _mechanics[type] = {mechanic, isAvailableOnNoInternet};
    }

    // Null for an event that has no mechanic in levels.
    BaseEventMechanicController* GetEventMechanic(EventMechanicType type) const
    {
        const auto entry = _mechanics.find(type);
        return entry == _mechanics.end() ? nullptr : entry->second.Mechanic.Get();
    }

    bool IsAvailable(EventMechanicType type) const
    {
        const auto entry = _mechanics.find(type);
        return entry != _mechanics.end() &&
               (entry->second.IsAvailableOnNoInternet || _internetConnectionInfoService->IsConnected());
    }

private:
    struct Entry
    {
        Ref<ScheduledEventMechanicController> Mechanic;
        bool IsAvailableOnNoInternet = true;
    };

    Service<const InternetConnectionInfoService> _internetConnectionInfoService;
    std::map<EventMechanicType, Entry> _mechanics;
};
