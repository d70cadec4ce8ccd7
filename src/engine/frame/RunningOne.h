#pragma once

#include <stdexcept>
#include <utility>

// While this object exists, the given one is the running one of its class, where new waits or tweens go. A process may
// have several, for the players of a journey and for foreign screens.
template <class T>
class RunningOne
{
public:
    explicit RunningOne(T& running) : _before(std::exchange(Current, &running)) {}
    ~RunningOne() { Current = _before; }
    RunningOne(const RunningOne&) = delete;

    static T& Running()
    {
        if (!Current)
            throw std::logic_error("no game is running that could wait or play a tween");
        return *Current;
    }

    // Null before and after the game.
    static inline T* Current = nullptr;

private:
    T* _before;
};
