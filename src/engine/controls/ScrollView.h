#pragma once

#include "base/events/Event.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"

// Scrolls content that is larger than its node. Only the part within the node's area is visible.
class ScrollView : public Component,
                   public ITouchTarget,
                   public IBeginDrag,
                   public IDrag,
                   public IEndDrag,
                   public IMouseWheel
{
public:
    enum class Axis
    {
        Vertical,
        Horizontal,
        Both,
    };
    enum class Edge
    {
        // The content can be dragged beyond its edge and springs back.
        Elastic,
        Clamped,
    };

    // The content is a child of this component's node.
    explicit ScrollView(Node& content, Axis axis = Axis::Vertical, Edge edge = Edge::Elastic)
        : _content(content),
          _axis(axis),
          _edge(edge)
    {
    }

    Node& Content() const { return *_content; }

    // The content has moved.
    Event<> OnScroll;

    // How far it is scrolled, 0 to 1: from left to right and from the bottom to the top.
    Vec2 NormalizedPosition() const;
    void SetNormalizedPosition(Vec2 position);
    void SetHorizontalPosition(float position) { SetNormalizedPosition({position, NormalizedPosition().Y}); }
    void SetVerticalPosition(float position) { SetNormalizedPosition({NormalizedPosition().X, position}); }
    // The normalized position that centres this part of the content, or comes as close to that as the edges allow.
    Vec2 PositionToCenter(const Node& part) const;

    // Switched off, it stays where it is and gives all drags to the scroll view around it.
    void SetScrollable(bool isScrollable);
    void SetEdge(Edge edge) { _edge = edge; }
    // With inertia, the content keeps moving for a while after the finger is lifted.
    void SetInertia(bool hasInertia) { _hasInertia = hasInertia; }
    void StopMovement()
    {
        _velocity = _way = _newWay = _pendingWheelScroll = {};
        _waySeconds = _newSeconds = 0;
    }
    bool IsDragging() const { return _isDragging; }

    void OnCreate() override { GetNode().SetMask(true); }
    void OnDisable() override;
    void OnUpdate(float seconds) override;
    // A touch stops content that is still moving.
    void OnBeforeDrag(PointerEvent& event) override;
    void OnBeginDrag(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnEndDrag(PointerEvent& event) override;
    void OnMouseWheel(PointerEvent& event) override;

private:
    bool HandDragToOuterView(PointerEvent& event) const;
    bool ScrollsAlong(Axis axis) const { return _axis == axis || _axis == Axis::Both; }
    Rect ContentArea() const;
    // How far the content would have to move back to lie within its edges.
    Vec2 OverscrollCorrection() const;
    void MoveContent(Vec2 by);
    void MeasureSpeed(float seconds);
    void FollowWheel(float seconds);

    Ref<Node> _content;
    Axis _axis;
    Edge _edge;
    bool _hasInertia = true;
    bool _isScrollable = true;
    bool _isDragging = false;
    // Where the finger was at the last event.
    Vec2 _finger;
    // How far it has moved the content in its last moments, and in which time.
    Vec2 _way;
    float _waySeconds = 0;
    // The same since the last measurement.
    Vec2 _newWay;
    float _newSeconds = 0;
    // Canvas units a second.
    Vec2 _velocity;
    // The distance that the mouse wheel still has to scroll.
    Vec2 _pendingWheelScroll;
};
