#pragma once

#include "base/geometry/Geometry.h"
#include "base/random/Random.h"

#include <vector>

class JourneyPlayer;
class Node;

// Plays as a small child would whom somebody has given the phone: taps on whatever is there, also on much at once,
// swipes wildly, turns the phone, puts it away or lets its battery run out in the middle of a touch, and sets its
// clock. The same seed does the same.
class RestlessHands
{
public:
    RestlessHands(JourneyPlayer& player, uint32_t seed) : _player(player), _random(seed) {}
    void Act();

private:
    void TapSomething();
    void TapMuchAtOnce();
    void Swipe();
    void TurnPhone();
    void LookAway();
    void EndProcess();
    void SetClock();

    std::vector<Node*> FindControls() const;
    Vec2 RandomPlace();

    JourneyPlayer& _player;
    Random _random;
};
