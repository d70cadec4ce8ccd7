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
    // Without texts, as in tests, keys stand for themselves.
    void Construct(LocalizationController* texts) { _texts = texts; }

    // Another way to write the time than that of a clock.
    void SetUnits(std::vector<TimeUnitFormat> units);
    // Writes short times with the formats of the player's language, see ShortTimeText: "Timer.Format".
    void SetShortFormats(Phrase formats);
    // What the label says when the timer stands. Without it the last time stays.
    void SetEndText(Phrase text);
    // Seen only while the timer runs.
    void AddTimerObject(Node& node);

    // Shows this timer from now on. The label follows in the next frame.
    void Initialize(ITimerController& controller);
    void RemoveTimerController();
    bool HasTimerController() const { return bool(_controller); }

    void OnEnable() override;
    void OnDisable() override;
    void OnUpdate(float seconds) override;

private:
    void ShowState();
    std::string TextOf(const Phrase& phrase) const;

    std::vector<TimeUnitFormat> _units = ClockFormat();
    Phrase _shortFormats;
    Phrase _endText;
    std::vector<Ref<Node>> _timerObjects;
    Ref<ITimerController> _controller;
    LocalizationController* _texts = nullptr;
    bool _isRunning = false;
    // What the label shows; -1 means that it has to be written anew.
    int _shownSeconds = -1;
};
