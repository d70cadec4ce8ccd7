#include "engine/controls/ScrollView.h"

namespace
{
// What is left of the speed after a second.
constexpr float SpeedLeft = 0.135f;
constexpr float SlowestSpeed = 5;
// In canvas units per second. Nobody can aim at a button that moves faster, so a touch then only stops the content.
constexpr float FastestToTap = 300;
// When a finger's speed is measured, its way loses weight in about this time. So a finger that rests before it is
// lifted flings nothing, and a short flick still counts in full.
constexpr float SpeedSeconds = 0.03f;
// Events can arrive in a bunch, so a shorter time says nothing about the speed.
constexpr float ShortestToMeasure = 0.02f;
// The last event comes up to 30 milliseconds before the finger is lifted. A finger that has not moved for longer than
// this rests.
constexpr float LongestSilence = 0.05f;
// No finger lies quite still. What it moves more slowly than this stays where it is lifted.
constexpr float SlowestToFling = 150;
// The spring at the edges settles in about three times this.
constexpr float SpringSeconds = 0.1f;
// A drag that goes further than this across the scroll view's axis is handed over to the scroll view around it.
constexpr float SidewaysDistance = 15;
// In canvas units, 4 mm on a phone. A thumb that slides across the axis by less still taps what it has pressed.
constexpr float TapDistance = 60;
// How fast the content follows the mouse wheel: its speed is this many times the distance that is left.
constexpr float WheelPace = 15;

// Beyond an edge the content follows the finger less and less, and never further than the view is long.
float Resist(float distance, float viewSize)
{
    const float sign = distance < 0 ? -1 : 1;
    return viewSize > 0 ? sign * viewSize * (1 - 1 / (std::abs(distance) * 0.55f / viewSize + 1)) : 0;
}

// The reverse: the way of the finger that has brought the content so far beyond an edge.
float WayBeyond(float distance, float viewSize)
{
    return viewSize > 0 ? distance / 0.55f / std::max(0.01f, 1 - std::abs(distance) / viewSize) : 0;
}

// Pulls something back to its place without overshooting. Returns the distance that is left after this frame, and
// updates the speed.
float Spring(float distance, float& speed, float seconds)
{
    const float pull = 2 / SpringSeconds;
    const float time = pull * seconds;
    const float decay = 1 / (1 + time + 0.48f * time * time + 0.235f * time * time * time);
    const float push = (speed + pull * distance) * seconds;
    speed = (speed - pull * push) * decay;
    return (distance + push) * decay;
}

// How far the content goes in a frame when nobody holds it.
float Step(float correction, float& speed, float seconds)
{
    if (std::abs(correction) > 0.5f)
        return correction + Spring(-correction, speed, seconds);
    if (correction != 0)
    {
        speed = 0;
        return correction;
    }
    speed *= std::pow(SpeedLeft, seconds);
    if (std::abs(speed) < SlowestSpeed)
        speed = 0;
    return speed * seconds;
}

// Whether the finger's way so far can scroll along this axis.
bool GoesAlong(ScrollView::Axis axis, const PointerEvent& event)
{
    const float sideways = std::abs(event.Position.X - event.PressPosition.X);
    const float upwards = std::abs(event.Position.Y - event.PressPosition.Y);
    return axis == ScrollView::Axis::Vertical     ? upwards > SidewaysDistance || upwards > sideways
           : axis == ScrollView::Axis::Horizontal ? sideways > SidewaysDistance || sideways > upwards
                                                  : true;
}

// The distance along one axis that brings the content back into view. Content that fits is aligned to the left or to
// the top.
float FindCorrection(float viewStart, float viewEnd, float start, float end, bool beginsAtEnd)
{
    const bool fits = end - start <= viewEnd - viewStart;
    float correction = 0;
    if (fits ? !beginsAtEnd : start > viewStart)
        correction = viewStart - start;
    else if (fits || end < viewEnd)
        correction = viewEnd - end;
    // In long lists, positions have rounding errors. These must not keep the content moving.
    return std::abs(correction) < 0.05f ? 0 : correction;
}
}

Rect ScrollView::ContentArea() const
{
    const Rect area = _content->Area();
    const Transform toView = _content->ToParent();
    const Vec2 low = toView * Vec2{area.X, area.Y};
    const Vec2 high = toView * Vec2{area.Right(), area.Top()};
    return {low.X, low.Y, high.X - low.X, high.Y - low.Y};
}

Vec2 ScrollView::OverscrollCorrection() const
{
    const Rect view = GetNode().Area();
    const Rect content = ContentArea();
    return {
        ScrollsAlong(Axis::Horizontal) ? FindCorrection(view.X, view.Right(), content.X, content.Right(), false) : 0,
        ScrollsAlong(Axis::Vertical) ? FindCorrection(view.Y, view.Top(), content.Y, content.Top(), true) : 0};
}

Vec2 ScrollView::NormalizedPosition() const
{
    const Rect view = GetNode().Area();
    const Rect content = ContentArea();
    const Vec2 hidden = content.Size() - view.Size();
    return {hidden.X > 0 ? (view.X - content.X) / hidden.X : 0, hidden.Y > 0 ? (view.Y - content.Y) / hidden.Y : 1};
}

void ScrollView::SetNormalizedPosition(Vec2 position)
{
    const Rect view = GetNode().Area();
    const Rect content = ContentArea();
    const Vec2 hidden = content.Size() - view.Size();
    StopMovement();
    MoveContent(
        {hidden.X > 0 ? view.X - position.X * hidden.X - content.X : view.X - content.X,
         hidden.Y > 0 ? view.Y - position.Y * hidden.Y - content.Y : view.Top() - content.Top()});
}

Vec2 ScrollView::PositionToCenter(const Node& part) const
{
    const Rect view = GetNode().Area();
    const Rect content = ContentArea();
    const Vec2 hidden = content.Size() - view.Size();
    const Vec2 offset = GetNode().WorldToLocal(part.WorldCenter()) - Vec2{content.X, content.Y};
    return {
        hidden.X > 0 ? std::clamp((offset.X - view.Width / 2) / hidden.X, 0.f, 1.f) : 1,
        hidden.Y > 0 ? std::clamp((offset.Y - view.Height / 2) / hidden.Y, 0.f, 1.f) : 1};
}

void ScrollView::MoveContent(Vec2 by)
{
    if (!ScrollsAlong(Axis::Horizontal))
        by.X = 0;
    if (!ScrollsAlong(Axis::Vertical))
        by.Y = 0;
    if (by == Vec2{})
        return;
    _content->SetPosition(_content->Position() + by);
    OnScroll();
}

void ScrollView::SetScrollable(bool isScrollable)
{
    _isScrollable = isScrollable;
    if (!isScrollable)
        OnDisable();
}

void ScrollView::OnDisable()
{
    _isDragging = false;
    StopMovement();
}

bool ScrollView::HandDragToOuterView(PointerEvent& event) const
{
    const auto* outer = GetNode().FindInAncestors<ScrollView>();
    if (!outer)
        return false;
    const Axis across = _axis == Axis::Vertical ? Axis::Horizontal : Axis::Vertical;
    if (_isScrollable && (_axis == Axis::Both || !GoesAlong(across, event)))
        return false;
    event.DragTarget = outer->GetNode();
    return true;
}

void ScrollView::OnBeforeDrag(PointerEvent& event)
{
    event.OnlyStopsMovement = (_velocity + _pendingWheelScroll * WheelPace).Length() > FastestToTap;
    StopMovement();
}

void ScrollView::OnBeginDrag(PointerEvent& event)
{
    if (HandDragToOuterView(event))
        return;
    const bool isScroll = _isScrollable && GoesAlong(_axis, event);
    if (!isScroll && (event.Position - event.PressPosition).Length() < TapDistance)
        event.DragTarget = nullptr;
    if (!_isScrollable || !event.DragTarget)
        return;
    StopMovement();
    _isDragging = true;
    _finger = GetNode().WorldToLocal(event.Position);
}

void ScrollView::OnDrag(PointerEvent& event)
{
    if (!_isDragging)
        return;
    const Vec2 start = _content->Position();
    const Vec2 finger = GetNode().WorldToLocal(event.Position);
    const Vec2 view = GetNode().Size();
    // The content may already be beyond an edge, even in a new drag: a finger can catch it on its way back.
    Vec2 back = OverscrollCorrection();
    MoveContent(
        finger - std::exchange(_finger, finger) + back - Vec2{WayBeyond(back.X, view.X), WayBeyond(back.Y, view.Y)});
    back = OverscrollCorrection();
    MoveContent(_edge == Edge::Elastic ? back - Vec2{Resist(back.X, view.X), Resist(back.Y, view.Y)} : back);
    _newWay += _content->Position() - start;
}

void ScrollView::MeasureSpeed(float seconds)
{
    const bool isSilent = _newWay == Vec2{};
    // The time counts from the first movement.
    if (isSilent && _way == Vec2{})
        return;
    _newSeconds += seconds;
    if (isSilent && _newSeconds < LongestSilence)
        return;
    const float left = isSilent ? 0 : std::exp(-_newSeconds / SpeedSeconds);
    _way = _way * left + std::exchange(_newWay, {});
    _waySeconds = _waySeconds * left + std::exchange(_newSeconds, 0);
    _velocity = _way * (1 / std::max(_waySeconds, ShortestToMeasure));
}

void ScrollView::OnEndDrag(PointerEvent&)
{
    _isDragging = false;
    if (!_hasInertia || _velocity.Length() < SlowestToFling)
        _velocity = {};
}

void ScrollView::OnMouseWheel(PointerEvent& event)
{
    // Content that snaps into place, such as pages, has no inertia. It is moved by fingers and buttons only.
    if (!_isScrollable || !_hasInertia)
        return;
    _velocity = {};
    // Most mice have one wheel for both directions.
    const bool isSideways = _axis == Axis::Horizontal;
    _pendingWheelScroll += isSideways ? Vec2{event.Delta.X - event.Delta.Y, 0} : event.Delta;
}

void ScrollView::FollowWheel(float seconds)
{
    const Vec2 step = _pendingWheelScroll.Length() < 1 ? _pendingWheelScroll
                                                       : _pendingWheelScroll * std::min(1.f, seconds * WheelPace);
    _pendingWheelScroll -= step;
    MoveContent(step);
    if (const Vec2 beyond = OverscrollCorrection(); beyond != Vec2{})
    {
        MoveContent(beyond);
        StopMovement();
    }
}

void ScrollView::OnUpdate(float seconds)
{
    if (seconds <= 0 || !_content)
        return;
    if (_isDragging)
        return MeasureSpeed(seconds);
    if (_pendingWheelScroll != Vec2{})
        return FollowWheel(seconds);
    const Vec2 back = OverscrollCorrection();
    if (!_isScrollable || (back == Vec2{} && _velocity == Vec2{}))
        return;
    MoveContent({Step(back.X, _velocity.X, seconds), Step(back.Y, _velocity.Y, seconds)});
    if (const Vec2 beyond = OverscrollCorrection(); _edge == Edge::Clamped && beyond != Vec2{})
    {
        MoveContent(beyond);
        StopMovement();
    }
}
