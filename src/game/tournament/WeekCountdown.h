#pragma once

#include "engine/drawing/text/Label.h"
#include "kit/time/timers/TimerView.h"

// Shows the time left of the week on this label. Between two weeks it says that the next one starts soon.
inline TimerView& AddWeekCountdown(Label& label)
{
    label.GetNode().SetName("Time");
    auto& view = label.GetNode().Add<TimerView>();
    view.SetDayFormats("Timer.Format");
    view.SetEndText("Tournament.Badge.Soon");
    return view;
}
