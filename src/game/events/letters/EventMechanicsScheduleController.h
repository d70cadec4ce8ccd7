#pragma once

#include "game/events/letters/BaseEventMechanicController.h"
#include "services/device/InternetConnectionInfoService.h"

#include <map>

// Knows the part that each timed event plays in levels, and whether that needs a connection.
class EventMechanicsScheduleController : public Component
{
public:
    void AddMechanic(
        EventMechanicType type, ScheduledEventMechanicController& mechanic, bool isAvailableOnNoInternet = true)
    {
        _mechanics[type] = {mechanic, isAvailableOnNoInternet};
    }

    // Null for an event that plays no part in levels.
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
