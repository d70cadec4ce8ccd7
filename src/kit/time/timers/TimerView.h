#pragma once

#include "base/objects/Ref.h"
#include "engine/drawing/text/Label.h"
#include "kit/texts/Phrase.h"
#include "kit/time/timers/ITimerController.h"
#include "kit/time/timers/TimeText.h"

// Shows on the label of its node how much time is left, and other nodes only while the timer runs.
//
//     AddLabel(…).GetNode().Add<TimerView>().Initialize(timer);
class TimerView : public Component
{
public:
    // Another way to write the time than that of a clock.
    void SetUnits(std::vector<TimeUnitFormat> units, std::string separator = "");
    // The units take their formats from this text of the player's language, see WithFormats.
    void SetLocalizedFormats(Phrase formats);
    // Writes short times with the formats of the player's language, see ShortTimeText: "Timer.Format".
    void SetShortFormats(Phrase formats);
    // The key of a text that the time is put into: "Next one in {0}".
    void SetTimeKey(std::string key);
    // The label is written anew only when the time has moved by so many seconds.
    void SetUpdatePeriodicity(int seconds) { _updatePeriodicity = seconds; }
    // What the label says when the timer stands. Without it the last time stays.
    void SetEndText(Phrase text);
    // Seen only while the timer runs.
    void AddTimerObject(Node& node);

    // Shows this timer from now on. The label follows in the next frame.
    void Initialize(ITimerController& controller);
    void RemoveTimerController();
    bool HasTimerController() const { return bool(_controller); }
    ITimerController* Controller() const { return _controller.Get(); }
    Label& Text() const { return *Find<Label>(); }

    // Looks at once whether the timer runs, and may write its time at once, too.
    void UpdateTimer(bool setInitialTime);
    void SetTime(int totalSeconds);
    void SetEnableTimerObjects(bool isEnabled);
    // While it is locked it shows what it shows.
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
    std::string _timeKey;
    int _updatePeriodicity = 1;
    Phrase _endText;
    std::vector<Ref<Node>> _timerObjects;
    Ref<ITimerController> _controller;
    // Without texts, as in tests, keys stand for themselves.
    OptionalService<LocalizationController> _texts;
    bool _isRunning = false;
    bool _isLocked = false;
    // What the label shows; -1 means that it has to be written anew.
    int _shownSeconds = -1;
};
