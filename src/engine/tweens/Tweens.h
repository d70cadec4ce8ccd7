#pragma once

#include "engine/frame/RunningOne.h"
#include "engine/tweens/TweenState.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

// Owns all running tweens. The frame loop has one such object and advances it after the updates of each frame.
class Tweens : public Object
{
public:
    // Ends all running tweens without calling their listeners, and cancels the tasks that wait for them.
    ~Tweens() override;

    using Use = RunningOne<Tweens>;
    // The tweens of the running game.
    static Tweens& Running() { return Use::Running(); }

    // Ends all tweens that have this tag or move this object. Values stay as they are. Finds sequences, but not the
    // tweens within them. Returns how many tweens there were.
    static int Kill(const TweenTag& tag);
    // Like Kill, but the tweens jump to their ends and make all remaining calls.
    static int Complete(const TweenTag& tag);
    static bool IsAnyPlaying(const TweenTag& tag);

    void Update(float seconds) { Update(seconds, seconds); }
    // Unscaled time moves those tweens that do not care about the game's time scale.
    void Update(float seconds, float unscaledSeconds);
    // The tweens that move only twelve times a second all do so in the same frames. In those frames this is the time
    // since they last moved, otherwise 0. Whoever moves something else like them asks for it.
    float LowFrameRateSeconds() const { return _lowFrameRateSeconds; }

    void Add(std::shared_ptr<TweenState> tween);
    int Count() const;
    // Each shaking movement has its own seed, which is the same in every run.
    uint32_t NextSeed() { return ++_seed; }

private:
    template <class Action>
    static int ForEachRunning(const TweenTag& tag, Action action);
    void RemoveEnded();

    std::vector<std::shared_ptr<TweenState>> _tweens;
    std::vector<std::shared_ptr<TweenState>> _ended;
    uint32_t _seed = 0;
    float _sinceLowRateFrame = 0;
    float _lowFrameRateSeconds = 0;
    Use _running{*this};
};
