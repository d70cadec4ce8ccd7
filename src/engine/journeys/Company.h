#pragma once

#include "engine/frame/FrameQueues.h"
#include "engine/tweens/Tweens.h"

#include <optional>
#include <vector>

class JourneyPlayer;

// The players of one journey. Their games live in one process, where waits and tweens belong to the one that has the
// turn.
class Company
{
public:
    std::vector<JourneyPlayer*> Players;
    // The one for whom the script speaks.
    JourneyPlayer* Present = nullptr;

    // Without a game, waits and tweens belong to nobody and never go on.
    void GiveTurn(FrameQueues* queues, Tweens* tweens);
    // A game that begins or ends takes the turn by itself; with this around it, it leaves no trace of that.
    template <class Function>
    void Apart(Function function)
    {
        GiveTurn(nullptr, nullptr);
        const FrameQueues::Use queues(_idleQueues);
        const Tweens::Use tweens(_idleTweens);
        function();
    }

private:
    ManualClock _idleMachine;
    Clocks _idleClocks{_idleMachine};
    FrameQueues _idleQueues{_idleClocks, 0};
    Tweens _idleTweens;
    std::optional<FrameQueues::Use> _queuesInUse;
    std::optional<Tweens::Use> _tweensInUse;
};
