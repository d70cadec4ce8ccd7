#pragma once

#include "engine/tweens/TweenTarget.h"
#include "engine/tweens/ValueState.h"

#include <functional>
#include <utility>

// A property of a node, with the functions that read and write it.
template <class T>
struct NodeProperty
{
    T (*Read)(const Node& node);
    void (*Write)(Node& node, const T& value);
};

// Moves a property of a node from where it is to its target.
template <class T>
class NodeState : public ValueState<T>
{
public:
    NodeState(const TweenTarget& target, const NodeProperty<T>& property, T to, double seconds)
        : ValueState<T>(std::move(to), seconds),
          _target(target),
          _property(property)
    {
    }

    const Object* Target() const override { return _target.Named.Get(); }
    const Object* MovedNode() const override { return _target.Moved.Get(); }

protected:
    bool IsTargetGone() const override { return !_target.Moved; }
    T Read() override { return _property.Read(*_target.Moved); }
    void Write(const T& value) override { _property.Write(*_target.Moved, value); }

private:
    TweenTarget _target;
    NodeProperty<T> _property;
};

// Returns the value, such as a position or a scale, when this part of the movement is done, 0 to 1. The start is the
// value at which the movement began.
using MotionFunction = std::function<Vec2(Vec2 start, float part)>;

// Moves a property of a node as a MotionFunction says.
class MotionState : public TweenState
{
public:
    MotionState(const TweenTarget& target, const NodeProperty<Vec2>& property, MotionFunction motion, double seconds)
        : TweenState(seconds),
          _target(target),
          _property(property),
          _motion(std::move(motion))
    {
    }

    const Object* Target() const override { return _target.Named.Get(); }
    const Object* MovedNode() const override { return _target.Moved.Get(); }

protected:
    bool IsTargetGone() const override { return !_target.Moved; }
    void CaptureStart() override { _start = _property.Read(*_target.Moved); }
    void Show(double time) override
    {
        _property.Write(*_target.Moved, _motion(_start, ApplyEase(Options.Curve, ProgressAt(time))));
    }

private:
    TweenTarget _target;
    NodeProperty<Vec2> _property;
    MotionFunction _motion;
    Vec2 _start;
};
