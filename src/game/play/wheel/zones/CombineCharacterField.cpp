#include "game/play/wheel/zones/CombineCharacterField.h"

#include "engine/input/PointerInput.h"
#include "engine/input/TouchSearch.h"
#include "game/screens/BlackScreen.h"

void CombineCharacterField::Forget()
{
    if (_finger != Finger::Up && _finger != Finger::Pressing)
        _finger = Finger::Foreign;
}

void CombineCharacterField::OnPointerDown(PointerEvent& event)
{
    _finger = Finger::Pressing;
    OnPointerDownEvent(event.Position);
}

void CombineCharacterField::OnPointerUp(PointerEvent&)
{
    // If the press ends while the finger is still down, its events were cut off.
    if (_pointer->IsFingerDown())
        _finger = Finger::Followed;
    else
        Release();
}

void CombineCharacterField::OnUpdate(float)
{
    if (_pointer->IsFingerDown())
        OnFingerDown();
    else
        OnFingerUp();
}

void CombineCharacterField::OnFingerDown()
{
    const Vec2 position = _pointer->Position();
    if (_finger == Finger::Gone)
        Release();
    // The finger is down, but no press has arrived: touches are blocked, or something covers the wheel.
    if (_finger == Finger::Up)
    {
        Node* target = TouchSearch::FindTarget(GetNode().GetScene(), position);
        _finger = target == &GetNode()                            ? Finger::Waiting
                  : TouchSearch::FindHandler<BlackScreen>(target) ? Finger::Covered
                                                                  : Finger::Foreign;
    }
    if (_finger == Finger::Pressing || _finger == Finger::Foreign)
        return;
    _way.push_back(position);
    if (_finger == Finger::Covered && IsUnder(_way.front()))
        _finger = Finger::Waiting;
    if ((_finger == Finger::Waiting || _finger == Finger::Followed) && !_input->IsLocked())
        GoOn();
}

void CombineCharacterField::OnFingerUp()
{
    if (_finger == Finger::Waiting)
        _finger = Finger::Gone;
    if (_finger == Finger::Gone && _input->IsLocked())
        return;
    if (_finger == Finger::Gone)
        GoOn();
    Release();
}

bool CombineCharacterField::IsUnder(Vec2 point) const
{
    return TouchSearch::FindTarget(GetNode().GetScene(), point) == &GetNode();
}

void CombineCharacterField::GoOn()
{
    const std::vector<Vec2> way = std::exchange(_way, {});
    if (_finger != Finger::Followed)
    {
        // Something else may cover the wheel by now.
        _finger = IsUnder(way.front()) ? Finger::Followed : Finger::Foreign;
        if (_finger == Finger::Foreign)
            return;
        OnPointerDownEvent(way.front());
    }
    for (const Vec2 point : way)
        OnDragEvent(point);
}

void CombineCharacterField::Release()
{
    _way.clear();
    if (std::exchange(_finger, Finger::Up) != Finger::Up)
        OnPointerUpEvent();
}
