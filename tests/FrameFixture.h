#pragma once

#include "engine/frame/FrameQueues.h"

#include <gtest/gtest.h>

// Runs frames without a game, for tests of code that waits.
class FrameFixture : public testing::Test
{
protected:
    void Step(double seconds = 0.1)
    {
        Time.BeginFrame(seconds);
        Queues.RunEarlyUpdate();
        Queues.RunPostedWork();
        Queues.RunEndOfFrame();
    }

    ManualClock MachineClock;
    Clocks Time{MachineClock};
    FrameQueues Queues{Time, 0};
};
