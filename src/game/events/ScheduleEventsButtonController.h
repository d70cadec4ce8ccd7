#pragma once

#include "base/events/Callback.h"

// The buttons of the timed events on the menu and on the final screen.
class ScheduleEventsButtonController : public Object
{
public:
    void OnSetup() {}
    void OnReset() {}
    void UpdateButtons() {}
    // Shows what the level has brought for the running event, then calls back.
    void DoFinalScreenAction(const Callback<>& onComplete) { onComplete(); }
};

class FakeContestMainScreenButtonView : public Object
{
public:
    void SetCanUpdatePlace(bool) {}
};
