#pragma once

#include "engine/nodes/Node.h"

// What the finger does. Positions are places in the world.
struct PointerEvent
{
    Vec2 Position;
    // Where the finger went down.
    Vec2 PressPosition;
    // Since the event before.
    Vec2 Delta;
    // What lies under the finger, if anything.
    Ref<Node> Target;
    // Who gets the drag. The listener of a beginning drag may name another node, which then gets its begin, too.
    Ref<Node> DragTarget;
    // The touch only stops something that moves: whatever it has met is not tapped. For OnBeforeDrag.
    bool IsStop = false;
};

// Components implement what they want to hear. The touched node or the nearest one above that listens to this kind of
// event gets it. A mouse is a finger: nothing comes while no button is down.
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

// The pressing finger comes in: directly before the press, or from elsewhere.
class IPointerEnter
{
public:
    virtual ~IPointerEnter() = default;
    virtual void OnPointerEnter(PointerEvent& event) = 0;
};

// The pressing finger leaves or is lifted.
class IPointerExit
{
public:
    virtual ~IPointerExit() = default;
    virtual void OnPointerExit(PointerEvent& event) = 0;
};

// Down and up on the same thing, without a drag of something else between.
class IPointerClick
{
public:
    virtual ~IPointerClick() = default;
    virtual void OnPointerClick(PointerEvent& event) = 0;
};

// A drag stays with the node that listens to any of its three events, also when the finger leaves it.
class IBeginDrag
{
public:
    virtual ~IBeginDrag() = default;
    // A finger is down from which a drag may come.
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

// The wheel of a mouse or two fingers on a touchpad; Delta is the way that a dragging finger would go.
class IMouseWheel
{
public:
    virtual ~IMouseWheel() = default;
    virtual void OnMouseWheel(PointerEvent& event) = 0;
};
