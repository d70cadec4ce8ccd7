#pragma once

#include "base/objects/Ref.h"
#include "engine/drawing/Label.h"
#include "game/time/timers/ITimerController.h"
#include "game/time/timers/TimeText.h"

// Shows on the label of its node how much time is left, and other nodes only while the timer runs.
//
//     AddLabel(…).GetNode().Add<TimerView>().Initialize(timer);
class TimerView : public Component
{
public:
    // Another way to write the time than that of a clock.
    void SetUnits(std::vector<TimeUnitFormat> units);
    // Writes short times with the formats of the player's language, see ShortTimeText.
    void SetShortFormats(std::string formats);
    // What the label says when the timer stands. Without it the last time stays.
    void SetEndText(std::string text);
    // Seen only while the timer runs.
    void AddTimerObject(Node& node);

    // Shows this timer from now on. The label follows in the next frame.
    void Initialize(ITimerController& controller);
    void RemoveTimerController();
    bool HasTimerController() const { return bool(_controller); }

    void OnUpdate(float seconds) override;

private:
    void ShowState();

    std::vector<TimeUnitFormat> _units = ClockFormat();
    std::string _shortFormats;
    std::string _endText;
    std::vector<Ref<Node>> _timerObjects;
    Ref<ITimerController> _controller;
    bool _isRunning = false;
    // What the label shows; -1 means that it has to be written anew.
    int _shownSeconds = -1;
};
