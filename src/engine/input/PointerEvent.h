#pragma once

#include "engine/nodes/Node.h"

// What a finger or the mouse does. Positions are in world coordinates.
struct PointerEvent
{
    Vec2 Position;
    // Where the finger went down.
    Vec2 PressPosition;
    // The movement since the last event.
    Vec2 Delta;
    // What lies under the finger, if anything.
    Ref<Node> Target;
    // The node that receives the drag. A listener can set another node in OnBeginDrag, which then gets its own
    // OnBeginDrag, or null: then the finger can still tap, and the listener is asked again when it has moved on.
    Ref<Node> DragTarget;
    // Set this in OnBeforeDrag when the touch only stops something that is moving, so that nothing gets tapped.
    bool OnlyStopsMovement = false;
};

// Components implement the events that they need. The touched node or the nearest one above it that listens gets the
// event. The mouse counts as a finger: moving it without a pressed button has no effect.
class IPointerDown
{
public:
    virtual ~IPointerDown() = default;
    virtual void OnPointerDown(PointerEvent& event) = 0;
};

// The end of a press, wherever the finger is by then.
class IPointerUp
{
public:
    virtual ~IPointerUp() = default;
    virtual void OnPointerUp(PointerEvent& event) = 0;
};

// Called when the finger goes down on the node, just before OnPointerDown, and when it slides onto the node.
class IPointerEnter
{
public:
    virtual ~IPointerEnter() = default;
    virtual void OnPointerEnter(PointerEvent& event) = 0;
};

// Called when the finger slides off the node or is lifted.
class IPointerExit
{
public:
    virtual ~IPointerExit() = default;
    virtual void OnPointerExit(PointerEvent& event) = 0;
};

// Called when the finger goes down and up on the same node, unless it dragged another one in between.
class IPointerClick
{
public:
    virtual ~IPointerClick() = default;
    virtual void OnPointerClick(PointerEvent& event) = 0;
};

// A drag goes to the nearest node that listens to any of the three drag events, and stays with it even when the finger
// leaves it.
class IBeginDrag
{
public:
    virtual ~IBeginDrag() = default;
    // Called when the finger goes down, before it is clear whether it will drag.
    virtual void OnBeforeDrag(PointerEvent& /*event*/) {}
    virtual void OnBeginDrag(PointerEvent& event) = 0;
};

class IDrag
{
public:
    virtual ~IDrag() = default;
    virtual void OnDrag(PointerEvent& event) = 0;
};

class IEndDrag
{
public:
    virtual ~IEndDrag() = default;
    virtual void OnEndDrag(PointerEvent& event) = 0;
};

// The mouse wheel, or two fingers on a touchpad. Delta is how far a dragging finger would have moved.
class IMouseWheel
{
public:
    virtual ~IMouseWheel() = default;
    virtual void OnMouseWheel(PointerEvent& event) = 0;
};

// For a control that follows the finger by itself, even while touches are blocked.
class IFingerFollower
{
public:
    virtual ~IFingerFollower() = default;
    // Whether it still needs the finger that came down on it. If not, the next one may take over.
    virtual bool IsFollowing() const = 0;
};
