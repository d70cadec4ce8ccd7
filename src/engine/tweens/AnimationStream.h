#pragma once

#include "engine/tweens/Tween.h"

#include <vector>

// Plays tweens one after another, and others beside them. A queued one never begins while one of the others runs.
// A killed tween counts as ended, whether it has begun or not.
class AnimationStream : public Object
{
public:
    void Add(const Tween& tween);
    void AddParallel(const Tween& tween);
    bool IsActive() const;

private:
    void Follow(const Tween& tween, std::vector<Tween>& list);
    void OnTweenEnd();

    std::vector<Tween> _queue;
    std::vector<Tween> _parallel;
    Tween _head;
};
