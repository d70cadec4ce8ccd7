#include "engine/input/PointerInput.h"

#include "base/log/ExceptionLog.h"
#include "engine/input/TextInput.h"
#include "engine/input/TouchSearch.h"

namespace
{
// In canvas units. A finger that moves less than this counts as a tap.
constexpr float DragDistance = 20;
// A finger that rests on the glass rolls by less than this.
constexpr float RestDistance = 60;

// Calls all components of the node that listen to this event. The end of a press or drag also reaches disabled
// components, so that they do not remain pressed.
template <class Handler>
void Send(const Ref<Node>& receiver, void (Handler::*method)(PointerEvent&), PointerEvent& event, bool isEnd = false)
{
    Node* node = receiver.Get();
    for (size_t i = 0; node && !node->IsRetired() && i < node->Components().size(); ++i)
    {
        Component& component = *node->Components()[i];
        Handler* handler = component.IsEnabled() || isEnd ? dynamic_cast<Handler*>(&component) : nullptr;
        if (handler)
            Guarded("pointer event", [&] { (handler->*method)(event); });
    }
}

// The nearest node that listens to any of the three events of a drag.
Node* FindDragHandler(Node* node)
{
    while (node && !node->Find<IDrag>() && !node->Find<IBeginDrag>() && !node->Find<IEndDrag>())
        node = node->Parent();
    return node;
}

bool HasHandler(Node* target)
{
    return TouchSearch::FindHandler<IPointerDown>(target) || TouchSearch::FindHandler<IPointerUp>(target) ||
           TouchSearch::FindHandler<IPointerClick>(target) || FindDragHandler(target);
}
}

void PointerInput::Wheel(Vec2 point, Vec2 distance)
{
    _wheelPoint = point;
    _pendingWheelScroll += distance;
}

void PointerInput::Interrupt()
{
    _queue.assign(1, {Kind::Interrupt});
    _nextFinger.clear();
}

void PointerInput::Dispatch(Scene& scene)
{
    _isBackPressed = std::exchange(_isBackQueued, false);
    if (_isBackPressed && _keyboard && _keyboard->IsWanted())
    {
        _isBackPressed = false;
        _keyboard->Finish(EditEnd::Back);
    }
    const bool isLocked = _lock.IsLocked();
    if (isLocked)
        Cancel();
    _path.assign(1, _position);
    bool hasChanged = false;
    while (!_queue.empty())
    {
        Motion motion = _queue.front();
        const bool counts = Counts(motion, scene);
        if (counts && motion.Type != Kind::Move && std::exchange(hasChanged, true))
            break;
        // The next finger waits for a frame in which none is down.
        if (counts && motion.Type == Kind::Down && _finger)
            motion.Type = Kind::Interrupt;
        else
            _queue.pop_front();
        counts ? Handle(motion, scene, isLocked) : AwaitTurn(motion, scene);
    }
    if (_lock.IsLocked())
        Cancel();
    SendWheelEvent(scene);
    _lock.CountFrame();
}

bool PointerInput::Counts(const Motion& motion, Scene& scene) const
{
    if (motion.Type == Kind::Interrupt)
        return bool(_finger);
    if (motion.Type != Kind::Down)
        return _finger == motion.Finger;
    // X11 no longer reports a finger that is down during a click, not even when it is lifted.
    if (!_finger || motion.Finger == Mouse)
        return true;
    const auto* follower = _touched ? _touched->Find<IFingerFollower>() : nullptr;
    if (follower ? follower->IsFollowing() : _press && _press->IsDragging)
        return false;
    // What only listens to clicks is large, such as a dialog's panel or a word of the board. A hand that comes to rest
    // there does not cut off a tap on a button.
    const bool isOnButton = !follower && _press && _press->Pressed;
    Node* target = TouchSearch::FindTarget(scene, motion.Point);
    return isOnButton ? bool(TouchSearch::FindHandler<IPointerDown>(target)) : HasHandler(target);
}

void PointerInput::Handle(const Motion& motion, Scene& scene, bool isLocked)
{
    if (motion.Type == Kind::Interrupt)
    {
        _finger.reset();
        return Cancel();
    }
    const Vec2 delta = motion.Point - std::exchange(_position, motion.Point);
    _path.push_back(_position);
    if (motion.Type == Kind::Down)
    {
        _nextFinger.clear();
        _path.assign(1, _position);
        _finger = motion.Finger;
        _touched = TouchSearch::FindTarget(scene, _position);
        if (!isLocked)
            Begin(scene);
    }
    else if (motion.Type == Kind::Move && _press)
        Follow(scene, delta);
    else if (motion.Type == Kind::Up)
    {
        _finger.reset();
        if (_press)
            End(scene);
    }
}

// The other thumb's turn comes when it draws on after the first is lifted. A finger that only rests there, or has moved
// along with the first, has none.
void PointerInput::AwaitTurn(const Motion& motion, Scene& scene)
{
    if (motion.Type == Kind::Down)
        _nextFinger.clear();
    else if (_nextFinger.empty() || _nextFinger.front().Finger != motion.Finger)
        return;
    if (!_finger && (motion.Point - _nextFinger.back().Point).Length() < RestDistance)
        return;
    _nextFinger.push_back(motion);
    if (!_finger && _touched && _touched->Find<IFingerFollower>() &&
        TouchSearch::FindTarget(scene, _nextFinger.front().Point) == _touched)
        _queue.insert(_queue.begin(), _nextFinger.begin(), _nextFinger.end());
}

void PointerInput::NotifyTouch()
{
    if (IsFingerDown())
        _lock.OnTouchEvent();
}

Vec2 PointerInput::FromWindow(Vec2 pixel, Vec2 windowSize, Vec2 sceneSize)
{
    return {(pixel.X / windowSize.X - 0.5f) * sceneSize.X, (0.5f - pixel.Y / windowSize.Y) * sceneSize.Y};
}

Vec2 PointerInput::ToWindow(Vec2 point, Vec2 windowSize, Vec2 sceneSize)
{
    return {(point.X / sceneSize.X + 0.5f) * windowSize.X, (0.5f - point.Y / sceneSize.Y) * windowSize.Y};
}

PointerEvent PointerInput::EventAt(Node* target) const
{
    return {_position, _press->Start, {}, target, _press->Dragged};
}

void PointerInput::Begin(Scene& scene)
{
    if (_keyboard && _keyboard->IsWanted())
        _keyboard->NotifyPress(_touched.Get());
    Node* target = TouchSearch::FindTarget(scene, _position);
    _press = Press{_position};
    _press->Pressed = TouchSearch::FindHandler<IPointerDown>(target);
    // A node that listens only to the end of a press must get that event as well.
    if (!_press->Pressed)
        _press->Pressed = TouchSearch::FindHandler<IPointerUp>(target);
    _press->Clicked = TouchSearch::FindHandler<IPointerClick>(target);
    _press->Dragged = FindDragHandler(target);
    PointerEvent event = EventAt(target);
    Enter(event);
    Send(_press->Dragged, &IBeginDrag::OnBeforeDrag, event);
    if (event.OnlyStopsMovement)
        _press->Pressed = _press->Clicked = nullptr;
    Send(_press->Pressed, &IPointerDown::OnPointerDown, event);
}

void PointerInput::Follow(Scene& scene, Vec2 delta)
{
    PointerEvent event = EventAt(TouchSearch::FindTarget(scene, _position));
    event.Delta = delta;
    Enter(event);
    if (!_press->IsDragging && (_position - _press->Start).Length() >= DragDistance)
        BeginDrag(event);
    if (_press->IsDragging)
        Send(_press->Dragged, &IDrag::OnDrag, event);
}

void PointerInput::SendWheelEvent(Scene& scene)
{
    const Vec2 distance = std::exchange(_pendingWheelScroll, {});
    if (distance == Vec2{} || _finger || _lock.IsLocked())
        return;
    Node* target = TouchSearch::FindTarget(scene, _wheelPoint);
    PointerEvent event{_wheelPoint, _wheelPoint, distance, target, nullptr};
    Send(TouchSearch::FindHandler<IMouseWheel>(target), &IMouseWheel::OnMouseWheel, event);
}

void PointerInput::BeginDrag(PointerEvent& event)
{
    if (!_press->Dragged)
        return;
    Send(_press->Dragged, &IBeginDrag::OnBeginDrag, event);
    while (event.DragTarget && event.DragTarget != _press->Dragged)
    {
        Send(_press->Dragged, &IEndDrag::OnEndDrag, event, true);
        _press->Dragged = event.DragTarget;
        Send(_press->Dragged, &IBeginDrag::OnBeginDrag, event);
    }
    if (!event.DragTarget)
        return;
    _press->IsDragging = true;
    // When a list is dragged, the button under the finger is released without a click.
    if (_press->Clicked != _press->Dragged)
        _press->Clicked = nullptr;
    if (_press->Pressed != _press->Dragged)
        Send(std::exchange(_press->Pressed, nullptr), &IPointerUp::OnPointerUp, event, true);
}

void PointerInput::End(Scene& scene)
{
    Node* target = TouchSearch::FindTarget(scene, _position);
    PointerEvent event = EventAt(target);
    const Press press = *_press;
    Send(press.Pressed, &IPointerUp::OnPointerUp, event, true);
    Exit(event);
    if (press.IsDragging)
        Send(press.Dragged, &IEndDrag::OnEndDrag, event, true);
    _press.reset();
    if (press.Clicked && press.Clicked == TouchSearch::FindHandler<IPointerClick>(target))
        Send(press.Clicked, &IPointerClick::OnPointerClick, event);
}

void PointerInput::Cancel()
{
    if (!_press)
        return;
    PointerEvent event = EventAt(nullptr);
    const Press press = *_press;
    Exit(event);
    Send(press.Pressed, &IPointerUp::OnPointerUp, event, true);
    if (press.IsDragging)
        Send(press.Dragged, &IEndDrag::OnEndDrag, event, true);
    _press.reset();
}

void PointerInput::Enter(PointerEvent& event)
{
    Node* node = event.Target.Get();
    while (node && !node->Find<IPointerEnter>() && !node->Find<IPointerExit>())
        node = node->Parent();
    if (_press->Entered == node)
        return;
    Exit(event);
    _press->Entered = node;
    Send(_press->Entered, &IPointerEnter::OnPointerEnter, event);
}

void PointerInput::Exit(PointerEvent& event)
{
    Send(std::exchange(_press->Entered, nullptr), &IPointerExit::OnPointerExit, event, true);
}
