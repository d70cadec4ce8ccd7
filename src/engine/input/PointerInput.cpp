#include "engine/input/PointerInput.h"

#include "base/log/ExceptionLog.h"
#include "engine/input/TextInput.h"
#include "engine/input/TouchSearch.h"

namespace
{
// In canvas units. A finger that moves less than this counts as a tap.
constexpr float DragDistance = 20;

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

void PointerInput::Down(Vec2 point, int64_t finger)
{
    if (std::exchange(_isResting, false))
        Interrupt();
    if (_finger)
        return;
    _finger = finger;
    _queue.push_back({Kind::Down, point});
}

void PointerInput::Move(Vec2 point, int64_t finger)
{
    if (_finger == finger)
        _queue.push_back({Kind::Move, point});
}

void PointerInput::Up(Vec2 point, int64_t finger)
{
    if (_finger != finger)
        return;
    _finger.reset();
    _queue.push_back({Kind::Up, point});
}

void PointerInput::Wheel(Vec2 point, Vec2 distance)
{
    _wheelPoint = point;
    _pendingWheelScroll += distance;
}

void PointerInput::Interrupt()
{
    if (!_finger)
        return;
    _finger.reset();
    _queue.push_back({Kind::Interrupt, _queue.empty() ? _position : _queue.back().Point});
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
        const Motion motion = _queue.front();
        if (motion.Type != Kind::Move && std::exchange(hasChanged, true))
            break;
        _queue.pop_front();
        const Vec2 delta = motion.Point - _position;
        _position = motion.Point;
        if (motion.Type == Kind::Down)
            _path.clear();
        _path.push_back(_position);
        _isFingerDown = motion.Type == Kind::Down || motion.Type == Kind::Move;
        if (motion.Type == Kind::Down)
            _isResting = !HasHandler(TouchSearch::FindTarget(scene, _position));
        if (motion.Type == Kind::Interrupt)
            Cancel();
        else if (motion.Type == Kind::Down && !isLocked)
            Begin(scene);
        else if (motion.Type == Kind::Move && _press)
            Follow(scene, delta);
        else if (motion.Type == Kind::Up && _press)
            End(scene);
    }
    if (_lock.IsLocked())
        Cancel();
    SendWheelEvent(scene);
    _lock.CountFrame();
}

void PointerInput::NotifyTouch()
{
    if (_isFingerDown)
        _lock.OnTouchEvent();
}

Vec2 PointerInput::FromWindow(Vec2 pixel, Vec2 windowSize, Vec2 sceneSize)
{
    return {(pixel.X / windowSize.X - 0.5f) * sceneSize.X, (0.5f - pixel.Y / windowSize.Y) * sceneSize.Y};
}

PointerEvent PointerInput::EventAt(Node* target) const
{
    return {_position, _press->Start, {}, target, _press->Dragged};
}

void PointerInput::Begin(Scene& scene)
{
    if (_keyboard && _keyboard->IsWanted())
        _keyboard->NotifyPress(TouchSearch::FindTarget(scene, _position));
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
    if (distance == Vec2{} || _isFingerDown || _lock.IsLocked())
        return;
    Node* target = TouchSearch::FindTarget(scene, _wheelPoint);
    PointerEvent event{_wheelPoint, _wheelPoint, distance, target, nullptr};
    Send(TouchSearch::FindHandler<IMouseWheel>(target), &IMouseWheel::OnMouseWheel, event);
}

void PointerInput::BeginDrag(PointerEvent& event)
{
    if (!_press->Dragged)
        return;
    _press->IsDragging = true;
    Send(_press->Dragged, &IBeginDrag::OnBeginDrag, event);
    while (event.DragTarget != _press->Dragged)
    {
        Send(_press->Dragged, &IEndDrag::OnEndDrag, event, true);
        _press->Dragged = event.DragTarget;
        Send(_press->Dragged, &IBeginDrag::OnBeginDrag, event);
    }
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
