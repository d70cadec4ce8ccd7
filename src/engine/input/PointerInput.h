#pragma once

#include "engine/input/InputController.h"
#include "engine/input/PointerEvent.h"
#include "engine/nodes/Scene.h"

#include <deque>
#include <optional>

class TextInput;

// Turns what a finger or the mouse does into events for the nodes under it. The first finger counts, others are
// ignored. Places are those of the world.
class PointerInput : public Object
{
public:
    // While somebody types, a press elsewhere ends that, and the back key does nothing else.
    explicit PointerInput(InputController& lock, TextInput* keyboard = nullptr) : _lock(lock), _keyboard(keyboard) {}

    // What the system reports, whenever it comes. Every motion is delivered, in order.
    void Down(Vec2 point, int64_t finger = 0);
    void Move(Vec2 point, int64_t finger = 0);
    void Up(Vec2 point, int64_t finger = 0);
    // The mouse wheel, as the way of a finger that would drag as far. It does nothing while a finger is down.
    void Wheel(Vec2 point, Vec2 way);
    // The finger belongs to another window now: what is pressed gets its end, but no click.
    void Interrupt();
    void PressBack() { _isBackQueued = true; }

    // Once a frame, before all updates. The finger goes down or up at most once in a frame, so that whoever looks
    // at it frame by frame misses nothing; the rest waits.
    void Dispatch(Scene& scene);
    // Once a frame, with the updates.
    void NotifyTouch();

    // Whether a finger is down and where it is, also under the lock.
    bool IsHeld() const { return _isHeld; }
    Vec2 Position() const { return _position; }
    // The back key went down in this frame. It is dead under the lock.
    bool IsBackPressed() const { return _isBackPressed && !_lock.IsLocked(); }

    // From the pixels of a window to the world of a scene that fills it.
    static Vec2 FromWindow(Vec2 pixel, Vec2 windowSize, Vec2 sceneSize);

private:
    enum class Kind
    {
        Down,
        Move,
        Up,
        Interrupt,
    };
    struct Motion
    {
        Kind Type;
        Vec2 Point;
    };

    // What a finger that is down has begun. Without one it gives nothing until it is lifted.
    struct Press
    {
        Vec2 Start;
        Ref<Node> Pressed;
        Ref<Node> Clicked;
        Ref<Node> Entered;
        Ref<Node> Dragged;
        bool IsDragging = false;
    };

    void Begin(Scene& scene);
    void Follow(Scene& scene, Vec2 delta);
    void TurnWheel(Scene& scene);
    void BeginDrag(PointerEvent& event);
    void End(Scene& scene);
    void Cancel();
    void Enter(PointerEvent& event);
    void Exit(PointerEvent& event);
    PointerEvent EventAt(Node* target) const;

    InputController& _lock;
    TextInput* _keyboard;
    std::deque<Motion> _queue;
    std::optional<int64_t> _finger;
    std::optional<Press> _press;
    Vec2 _position;
    Vec2 _wheelPoint;
    Vec2 _wheelWay;
    bool _isHeld = false;
    bool _isBackQueued = false;
    bool _isBackPressed = false;
};
