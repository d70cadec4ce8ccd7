#pragma once

#include "base/events/Event.h"
#include "game/levels/EventMechanicType.h"
#include "kit/config/gates/ISoftLaunchMechanicResolver.h"

// The events whose gates are open; others do not start.
class EventScheduleAvailableEventsProvider : public Object
{
public:
    Event<EventMechanicType> OnEventRemoved;

    void AddEvent(EventMechanicType type) { _events.insert(type); }
    void RemoveEvent(EventMechanicType type)
    {
        _events.erase(type);
        OnEventRemoved(type);
    }
    bool ContainsEvent(EventMechanicType type) const { return _events.contains(type); }

private:
    std::set<EventMechanicType> _events{
        EventMechanicType::Bingo, EventMechanicType::FakeContest, EventMechanicType::Christmas,
        EventMechanicType::ChristmasPromotion, EventMechanicType::KnowledgeEvent};
};

// The gate of one kind of event.
template <SoftLaunchMechanicType Gate, EventMechanicType Type>
class EventMechanicResolver : public MechanicGate<Gate>
{
public:
    explicit EventMechanicResolver(EventScheduleAvailableEventsProvider& available) : _available(available) {}

    void EnableMechanic() override
    {
        this->Initialize(true);
        _available.AddEvent(Type);
    }
    void DisableMechanic() override
    {
        _available.RemoveEvent(Type);
        this->Initialize(false);
    }

private:
    EventScheduleAvailableEventsProvider& _available;
};

class CustomEventMechanicResolver
    : public EventMechanicResolver<SoftLaunchMechanicType::CustomEvent, EventMechanicType::CustomEvent>
{
public:
    using EventMechanicResolver::EventMechanicResolver;
};

class MarathonEventMechanicResolver
    : public EventMechanicResolver<SoftLaunchMechanicType::KnowledgeEvent, EventMechanicType::KnowledgeEvent>
{
public:
    using EventMechanicResolver::EventMechanicResolver;
};
