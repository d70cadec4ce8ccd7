#pragma once

#include "game/events/machine/EventMachineEvent.h"
#include "kit/player/Saved.h"

// The running events in the order in which they were added; at most one of each mechanic.
class EventMachineModel
{
public:
    const std::vector<EventRecord>& ActiveEvents() const { return _activeEvents; }
    void AddActiveEvent(EventRecord event) { _activeEvents.push_back(std::move(event)); }
    // Removes exactly this record, not an equal one.
    bool RemoveActiveEvent(EventRecord event) { return std::erase(_activeEvents, event) > 0; }

    void Fields(Archive& a);

private:
    std::vector<EventRecord> _activeEvents;
};

class IEventMachineModelSource
{
public:
    virtual ~IEventMachineModelSource() = default;

    // Call SaveModel after changing the model.
    virtual EventMachineModel& GetModel() = 0;
    virtual void SaveModel() = 0;
};

// Keeps the running events in the player's data. If they cannot be read, there are none.
class EventMachineModelSourcePrefs : public BasePlayerSettings, public IEventMachineModelSource
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    EventMachineModel& GetModel() override { return _model ? *_model : _model.emplace(_saved.Get()); }
    void SaveModel() override { _saved = GetModel(); }

private:
    Saved<EventMachineModel> _saved{this, "_EventMachineModel"};
    std::optional<EventMachineModel> _model;
};
