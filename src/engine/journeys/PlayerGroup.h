#pragma once

#include "engine/frame/FrameQueues.h"
#include "engine/tweens/Tweens.h"

#include <optional>
#include <vector>

class JourneyPlayer;

// The players of one journey. Their games share a process, in which new waits and tweens belong to the game whose turn
// it is.
class PlayerGroup
{
public:
    std::vector<JourneyPlayer*> Players;
    // The player that the script currently controls.
    JourneyPlayer* Current = nullptr;

    // From now on, new waits and tweens belong to these. With null they belong to no game and never continue.
    void GiveTurn(FrameQueues* queues, Tweens* tweens);
    // Runs a function that starts or ends a game. Afterwards no game has the turn, so the caller has to give it again.
    template <class Function>
    void RunWithoutTurn(Function function)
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
