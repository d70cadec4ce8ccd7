#pragma once

#include "engine/nodes/Component.h"

// What a finger can land on: the whole area of the component's node.
class ITouchTarget
{
public:
    virtual ~ITouchTarget() = default;
    virtual bool IsTouchTarget() const { return true; }
    // A smaller node responds to touches within this size around its centre, unless another control is closer.
    virtual Vec2 MinTouchSize() const { return {}; }
};

// Makes a node respond to touches, whatever it shows.
class TouchArea : public Component, public ITouchTarget
{
public:
    // For everything small that is meant to be tapped.
    static constexpr Vec2 FingerSize{144, 144};

    explicit TouchArea(Vec2 minSize = {}) : _minSize(minSize) {}
    Vec2 MinTouchSize() const override { return _minSize; }

private:
    Vec2 _minSize;
};
