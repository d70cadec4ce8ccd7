#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"

// A movement of its node that begins whenever the node is shown, unless it waits to be played.
class SelfStartingAnimation : public Component
{
public:
    bool IsPlayAutomatically = true;

    virtual void Play() = 0;
    // To where it rests.
    virtual void Stop() = 0;

    void OnEnable() override;
    void OnDisable() override { Stop(); }
};

// Moves to a place and rests there.
class MoveAnimation : public SelfStartingAnimation
{
public:
    MoveAnimation(Vec2 endPosition, float duration, Ease ease = Ease::OutQuad, int loops = 1)
        : _endPosition(endPosition),
          _duration(duration),
          _ease(ease),
          _loops(loops)
    {
    }
    void Play() override;
    void Stop() override;

private:
    Vec2 _endPosition;
    float _duration;
    Ease _ease;
    int _loops;
};

// Turns: to the left with positive degrees.
class RotationAnimation : public SelfStartingAnimation
{
public:
    RotationAnimation(float degrees, float duration) : _degrees(degrees), _duration(duration) {}

    bool IsLoop = true;
    RotateMode Mode = RotateMode::AddLocal;

    void Play() override;
    void Stop() override;

private:
    float _degrees;
    float _duration;
};

// Grows and shrinks again. Each step takes that long, and there may be a pause after both.
class ScaleAnimation : public SelfStartingAnimation
{
public:
    ScaleAnimation(float targetScale, float stepDuration, float repeatDelay = 0)
        : _targetScale(targetScale),
          _stepDuration(stepDuration),
          _repeatDelay(repeatDelay)
    {
    }

    // Where it rests.
    float StartScale = 1;
    bool IsLoop = true;
    Loop LoopType = Loop::Restart;

    void Play() override;
    void Stop() override;

private:
    float _targetScale;
    float _stepDuration;
    float _repeatDelay;
};

// Shakes its head and comes back to the angle at which it was built: a lock that does not open. It waits to be played.
class TwitchAnimation : public SelfStartingAnimation
{
public:
    TwitchAnimation(float degrees, float stepDuration) : _degrees(degrees), _stepDuration(stepDuration)
    {
        IsPlayAutomatically = false;
    }

    bool IsLoop = false;
    RotateMode Mode = RotateMode::Shortest;

    Tween StartAnimation();
    void Play() override { StartAnimation(); }
    void Stop() override;
    void OnCreate() override { _startAngle = GetNode().Rotation(); }

private:
    float _degrees;
    float _stepDuration;
    float _startAngle = 0;
};
