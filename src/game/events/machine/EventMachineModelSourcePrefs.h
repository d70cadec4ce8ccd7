#pragma once

#include "game/events/machine/EventMachineEvent.h"
#include "kit/player/Saved.h"

struct EventMachineModel
{
    std::vector<EventMachineEvent> ActiveEvents;

    void Fields(Archive& a) { a("active_events", ActiveEvents); }
};

// Keeps the running events in the player's data.
class EventMachineModelSourcePrefs : public BasePlayerSettings
{
public:
    explicit EventMachineModelSourcePrefs(Preferences& preferences) : BasePlayerSettings(preferences), _model(_saved) {}

    // Change it, then save.
    EventMachineModel& GetModel() { return _model; }
    void SaveModel() { _saved = _model; }

private:
    Saved<EventMachineModel> _saved{this, "_EventMachineModel"};
    EventMachineModel _model;
};
