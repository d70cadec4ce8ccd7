#pragma once

#include "base/objects/Ref.h"
#include "engine/drawing/text/Label.h"
#include "kit/texts/Phrase.h"
#include "kit/time/timers/ITimerController.h"
#include "kit/time/timers/TimeText.h"

// Shows the remaining time of a timer on the label of its node. Can also show other nodes only while the timer runs.
//
//     AddLabel(…).GetNode().Add<TimerView>().Initialize(timer);
class TimerView : public Component
{
public:
    // Replaces the default format, which is that of a clock.
    void SetUnits(std::vector<TimeUnitFormat> units, std::string separator = "");
    // Takes the formats of the units from this localised text; see WithFormats.
    void SetLocalizedFormats(Phrase formats);
    // Writes the time as ShortTimeText does, with the formats from this localised text, such as "Timer.Format".
    void SetShortFormats(Phrase formats);
    // The same, but with a clock on the last day.
    void SetDayFormats(Phrase formats);
    // The key of a text into which the time is inserted: "Next one in {0}".
    void SetTimeKey(std::string key);
    // Updates the label only when the time has changed by this many seconds.
    void SetUpdatePeriodicity(int seconds) { _updatePeriodicity = seconds; }
    // The text of the label while the timer is not running. Without it the last time remains.
    void SetEndText(Phrase text);
    // Adds a node that is active only while the timer runs.
    void AddTimerObject(Node& node);

    // Shows this timer from now on. The label follows in the next frame.
    void Initialize(ITimerController& controller);
    void RemoveTimerController();
    bool HasTimerController() const { return bool(_controller); }
    ITimerController* Controller() const { return _controller.Get(); }
    Label& Text() const { return *Find<Label>(); }

    // Checks immediately whether the timer runs. With setInitialTime it also writes the time immediately.
    void UpdateTimer(bool setInitialTime);
    void SetTime(int totalSeconds);
    void SetEnableTimerObjects(bool isEnabled);
    // While it is locked, the view does not change.
    void LockTimerUpdate() { _isLocked = true; }
    void UnLockTimerUpdate() { _isLocked = false; }

    void OnEnable() override;
    void OnDisable() override;
    void OnUpdate(float seconds) override;

private:
    void ShowState();
    std::string TextOf(const Phrase& phrase) const;
    std::string ConvertTimeToString(int seconds) const;

    std::vector<TimeUnitFormat> _units = ClockFormat();
    std::string _separator;
    Phrase _localizedFormats;
    Phrase _shortFormats;
    bool _hasLastDayClock = false;
    std::string _timeKey;
    int _updatePeriodicity = 1;
    Phrase _endText;
    std::vector<Ref<Node>> _timerObjects;
    Ref<ITimerController> _controller;
    // Without it, as in tests, keys are shown instead of texts.
    OptionalService<LocalizationController> _texts;
    bool _isRunning = false;
    bool _isLocked = false;
    // The time on the label; -1 forces an update.
    int _shownSeconds = -1;
};
