#pragma once

#include "engine/tweens/TweenState.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

// Owns all running tweens. The frame loop has one and moves it on after the updates of a frame.
class Tweens : public Object
{
public:
    Tweens();
    // Whatever still plays ends without a call; whoever waits for it is called off.
    ~Tweens() override;

    // The one of the running game.
    static Tweens& Running();

    // While it lives, this is the running one.
    class Use
    {
    public:
        explicit Use(Tweens& used);
        ~Use();
        Use(const Use&) = delete;

    private:
        Tweens* _before;
    };

    // Ends all tweens that carry the tag or move that object: values stay where they are. Tweens within a sequence are
    // not found, the sequence is. Answers how many there were.
    static int Kill(const TweenTag& tag);
    // As Kill, but they jump to their ends and call everything that is left to be called.
    static int Complete(const TweenTag& tag);
    static bool IsAnyPlaying(const TweenTag& tag);

    void Update(float seconds) { Update(seconds, seconds); }
    // Unscaled time moves those tweens that do not care about the game's time scale.
    void Update(float seconds, float unscaledSeconds);
    // All idle life moves in the same twelve frames of a second, so that few pictures are needed. In those this is the
    // time since the last of them, else 0.
    float IdleSeconds() const { return _idleSeconds; }

    void Add(std::shared_ptr<TweenState> tween);
    int Count() const;
    // Each tremble has one of its own, the same in every run.
    uint32_t NextSeed() { return ++_seed; }

private:
    template <class Action>
    static int ForEachRunning(const TweenTag& tag, Action action);
    void BuryEnded();

    std::vector<std::shared_ptr<TweenState>> _tweens;
    std::vector<std::shared_ptr<TweenState>> _ended;
    uint32_t _seed = 0;
    float _sinceIdleBeat = 0;
    float _idleSeconds = 0;
    Tweens* _previous;
};
