#pragma once

#include "engine/input/InputController.h"
#include "engine/input/PointerEvent.h"
#include "engine/nodes/Scene.h"

#include <deque>
#include <optional>

class TextInput;

// Turns the movements of a finger or the mouse into events for the nodes under it. Only one finger counts at a time.
// Unless it draws or drags something, it may be a thumb that holds the tablet: the next one that touches something
// takes over, and the first ends without a click. Whoever draws with both thumbs in turn may set down the next one
// before the first is lifted. Points are in world coordinates.
class PointerInput : public Object
{
public:
    // While the player is typing, a press outside the text field ends that. So does the back key, which then has no
    // other effect.
    explicit PointerInput(InputController& lock, TextInput* keyboard = nullptr) : _lock(lock), _keyboard(keyboard) {}

    // The mouse among the fingers.
    static constexpr int64_t Mouse = -1;

    // Called with what the system reports, at any time. Every motion of the finger that counts is delivered, in order.
    void Down(Vec2 point, int64_t finger = Mouse) { _queue.push_back({Kind::Down, point, finger}); }
    void Move(Vec2 point, int64_t finger = Mouse) { _queue.push_back({Kind::Move, point, finger}); }
    void Up(Vec2 point, int64_t finger = Mouse) { _queue.push_back({Kind::Up, point, finger}); }
    // Takes the turn of the mouse wheel as the distance that a finger would drag. Does nothing while a finger is down.
    void Wheel(Vec2 point, Vec2 distance);
    // Call this when another window or a foreign screen takes over the finger. The current press ends without a click,
    // and so do those that are not delivered yet: afterwards something else may be in their place.
    void Interrupt();
    void PressBack() { _isBackQueued = true; }

    // Sends the events. Called once per frame, before all updates. The finger goes down or up at most once per frame,
    // so that code that checks it every frame misses nothing; later events wait.
    void Dispatch(Scene& scene);
    // Raises InputController::OnTouchEvent while a finger is down. Called once per frame, with the updates.
    void NotifyTouch();

    // Whether a finger is down and where it is, even while touches are blocked.
    bool IsFingerDown() const { return bool(_finger); }
    Vec2 Position() const { return _position; }
    // The way there since the previous frame. It begins where the finger was then, or where it has just come down.
    const std::vector<Vec2>& Path() const { return _path; }
    // Whether the back key was pressed in this frame. Always false while touches are blocked.
    bool IsBackPressed() const { return _isBackPressed && !_lock.IsLocked(); }

    // Converts a pixel of a window to world coordinates in a scene that fills it.
    static Vec2 FromWindow(Vec2 pixel, Vec2 windowSize, Vec2 sceneSize);
    // The reverse.
    static Vec2 ToWindow(Vec2 point, Vec2 windowSize, Vec2 sceneSize);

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
        int64_t Finger = Mouse;
    };

    // What the finger has touched since it went down. If a press is cancelled, the finger has no effect until it is
    // lifted.
    struct Press
    {
        Vec2 Start;
        Ref<Node> Pressed;
        Ref<Node> Clicked;
        Ref<Node> Entered;
        Ref<Node> Dragged;
        bool IsDragging = false;
    };

    bool Counts(const Motion& motion, Scene& scene) const;
    void Handle(const Motion& motion, Scene& scene, bool isLocked);
    void AwaitTurn(const Motion& motion, Scene& scene);
    void Begin(Scene& scene);
    void Follow(Scene& scene, Vec2 delta);
    void SendWheelEvent(Scene& scene);
    void BeginDrag(PointerEvent& event);
    void End(Scene& scene);
    void Cancel();
    void Enter(PointerEvent& event);
    void Exit(PointerEvent& event);
    PointerEvent EventAt(Node* target) const;

    InputController& _lock;
    TextInput* _keyboard;
    std::deque<Motion> _queue;
    // The one that counts.
    std::optional<int64_t> _finger;
    // Where it came down. This is known even while touches are blocked.
    Ref<Node> _touched;
    // What another one has done since it came down.
    std::vector<Motion> _nextFinger;
    std::optional<Press> _press;
    Vec2 _position;
    std::vector<Vec2> _path{_position};
    Vec2 _wheelPoint;
    Vec2 _pendingWheelScroll;
    bool _isBackQueued = false;
    bool _isBackPressed = false;
};
