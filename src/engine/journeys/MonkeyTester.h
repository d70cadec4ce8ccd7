#pragma once

#include "base/geometry/Geometry.h"
#include "base/random/Random.h"

#include <vector>

class JourneyPlayer;
class Node;

// Plays like a small child with somebody's phone: taps whatever is there, sometimes many things at once, swipes wildly,
// turns the phone, puts it away, lets its battery run out in the middle of a touch, and changes its clock. The same
// seed gives the same actions.
class MonkeyTester
{
public:
    MonkeyTester(JourneyPlayer& player, uint32_t seed) : _player(player), _random(seed) {}
    void Act();

private:
    void TapSomething();
    void TapManyAtOnce();
    void Swipe();
    void TurnPhone();
    void PauseAndResume();
    void EndProcess();
    void SetClock();

    std::vector<Node*> FindControls() const;
    Vec2 RandomPlace();

    JourneyPlayer& _player;
    Random _random;
};
