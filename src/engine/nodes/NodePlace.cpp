#include "engine/nodes/Node.h"
#include "engine/nodes/Scene.h"

// The methods of Node for its position and size.

void Node::SetPlace(const Place& place)
{
    if (_place.Pivot != place.Pivot)
        MarkChanged();
    _place = place;
    UpdateSize();
    MarkMoved();
}

void Node::SetPosition(Vec2 position)
{
    if (_place.Position == position)
        return;
    _place.Position = position;
    MarkMoved();
}

void Node::SetAnchors(Vec2 min, Vec2 max)
{
    _place.AnchorMin = min;
    _place.AnchorMax = max;
    UpdateSize();
    MarkMoved();
}

void Node::SetPivot(Vec2 pivot)
{
    _place.Pivot = pivot;
    MarkChanged();
}

void Node::SetSizeDelta(Vec2 sizeDelta)
{
    if (_place.SizeDelta == sizeDelta)
        return;
    _place.SizeDelta = sizeDelta;
    UpdateSize();
}

void Node::SetSize(Vec2 size)
{
    SetSizeDelta(_place.SizeDelta + size - _size);
}

void Node::UpdateSize()
{
    const Vec2 anchored = _parent ? _parent->_size * (_place.AnchorMax - _place.AnchorMin) : Vec2{};
    const Vec2 size = anchored + _place.SizeDelta;
    if (_size == size)
        return;
    _size = size;
    MarkChanged();
    _scene.QueueResize(*this);
    for (const auto& child : _children)
        if (child->_place.AnchorMin != child->_place.AnchorMax)
            child->UpdateSize();
}

Rect Node::Area() const
{
    return {-_place.Pivot.X * _size.X, -_place.Pivot.Y * _size.Y, _size.X, _size.Y};
}

void Node::SetScale(Vec2 scale)
{
    if (_scale == scale)
        return;
    _scale = scale;
    MarkMoved();
}

void Node::SetRotation(float degrees)
{
    if (_rotation == degrees)
        return;
    _rotation = degrees;
    MarkMoved();
}

Vec2 Node::AnchorPoint() const
{
    if (!_parent)
        return {};
    const Rect area = _parent->Area();
    return Vec2{area.X, area.Y} +
           area.Size() * (_place.AnchorMin + (_place.AnchorMax - _place.AnchorMin) * _place.Pivot);
}

Transform Node::ToParent() const
{
    return Transform::Of(AnchorPoint() + _place.Position, _rotation, _scale);
}

Transform Node::ToWorld() const
{
    return _parent ? _parent->ToWorld() * ToParent() : ToParent();
}

void Node::SetWorldPosition(Vec2 position)
{
    SetPosition((_parent ? _parent->WorldToLocal(position) : position) - AnchorPoint());
}
