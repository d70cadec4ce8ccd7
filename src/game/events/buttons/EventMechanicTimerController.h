#pragma once

#include "engine/nodes/Component.h"
#include "game/events/machine/EventMachineEvent.h"
#include "kit/time/timers/TimerView.h"

class BaseScheduleEventController;
class EventMachineController;
class Label;

// Counts down the main period of an event on a label, in short form. After it the label reads "Finished".
class EventMechanicTimerController : public Component, public ITimerController
{
public:
    // Adds the timer to the label's parent, so the label needs a parent of its own, such as a chip.
    static EventMechanicTimerController& AddTo(Label& label, EventMechanicType type);

    EventMechanicTimerController(EventMechanicType type, TimerView& view) : _type(type), _timerView(view) {}
    void Construct();

    int TotalSeconds() const override;
    bool IsUpdateTimer() const override;

    void OnCreate() override;
    void OnEnable() override { UpdateTimerView(); }

private:
    void UpdateTimer(const EventMachineEvent& event);
    void UpdateTimerView();

    EventMechanicType _type;
    Ref<TimerView> _timerView;
    Service<EventMachineController> _machine;
    // Kept after its event has finished.
    Ref<BaseScheduleEventController> _controller;
};

// Adds a clock and the time left below the title of an event's dialog.
Node& AddEventCountdown(Node& panel, EventMechanicType type);
