#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"

// An animation that starts whenever its node is shown, unless IsPlayAutomatically is off.
class SelfStartingAnimation : public Component
{
public:
    bool IsPlayAutomatically = true;

    virtual void Play() = 0;
    // Ends the animation and puts the node into its position of rest.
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

// Rotates the node; positive degrees turn it counterclockwise.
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

// Grows and shrinks the node. Each of the two steps takes stepDuration seconds; repeatDelay is the pause after both.
class ScaleAnimation : public SelfStartingAnimation
{
public:
    ScaleAnimation(float targetScale, float stepDuration, float repeatDelay = 0)
        : _targetScale(targetScale),
          _stepDuration(stepDuration),
          _repeatDelay(repeatDelay)
    {
    }

    // The scale at rest.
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

// Shakes the node like a lock that does not open, and returns it to its original angle. Starts only with Play.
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
