#include "game/play/wheel/zones/CombineCharacterField.h"

#include "engine/input/PointerInput.h"
#include "engine/input/TouchSearch.h"
#include "game/play/wheel/zones/CombineCharacterZoneProcessor.h"
#include "game/screens/BlackScreen.h"

#include <algorithm>

void CombineCharacterField::IgnorePendingSwipe()
{
    if (_finger != Finger::Up && _finger != Finger::Pressing)
        _finger = Finger::Ignored;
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
        _finger = Finger::Polled;
    else
        Release();
}

bool CombineCharacterField::IsFollowing() const
{
    return _zones->HasEntered() ||
           std::ranges::any_of(_recordedPath, [this](Vec2 point) { return _zones->IsLetterAt(point); });
}

void CombineCharacterField::OnUpdate(float)
{
    // Only the next word ends the wait of a finished one, not a hand that comes down elsewhere.
    const bool isWordWaiting = _finger == Finger::LiftedWhileWaiting && !_zones->IsLetterAt(_pointer->Position());
    if (_pointer->IsFingerDown() && !isWordWaiting)
        UpdateHeldFinger();
    else
        UpdateLiftedFinger();
}

void CombineCharacterField::UpdateHeldFinger()
{
    if (_finger == Finger::LiftedWhileWaiting)
        Release();
    // The finger is down, but no press has arrived: touches are blocked, or something covers the wheel.
    if (_finger == Finger::Up)
    {
        Node* target = TouchSearch::FindTarget(GetNode().GetScene(), _pointer->Path().front());
        _finger = target == &GetNode()                            ? Finger::Waiting
                  : TouchSearch::FindHandler<BlackScreen>(target) ? Finger::Covered
                                                                  : Finger::Ignored;
    }
    if (_finger == Finger::Pressing || _finger == Finger::Ignored)
        return;
    RecordPath();
    if (_finger == Finger::Covered && IsTouchTargetAt(_recordedPath.front()))
        _finger = Finger::Waiting;
    if ((_finger == Finger::Waiting || _finger == Finger::Polled) && !_input->IsLocked())
        ReplayPath();
}

void CombineCharacterField::UpdateLiftedFinger()
{
    // Since the last frame the finger may have reached another letter.
    if (_finger == Finger::Waiting || _finger == Finger::Polled)
        RecordPath();
    if (_finger == Finger::Waiting)
        _finger = Finger::LiftedWhileWaiting;
    if (_finger == Finger::LiftedWhileWaiting && _input->IsLocked())
        return;
    if (_finger == Finger::LiftedWhileWaiting || _finger == Finger::Polled)
        ReplayPath();
    Release();
}

void CombineCharacterField::RecordPath()
{
    const std::vector<Vec2>& path = _pointer->Path();
    _recordedPath.insert(_recordedPath.end(), path.begin(), path.end());
}

bool CombineCharacterField::IsTouchTargetAt(Vec2 point) const
{
    return TouchSearch::FindTarget(GetNode().GetScene(), point) == &GetNode();
}

void CombineCharacterField::ReplayPath()
{
    const std::vector<Vec2> path = std::exchange(_recordedPath, {});
    if (_finger != Finger::Polled)
    {
        // Something else may cover the wheel by now.
        _finger = IsTouchTargetAt(path.front()) ? Finger::Polled : Finger::Ignored;
        if (_finger == Finger::Ignored)
            return;
        OnPointerDownEvent(path.front());
    }
    for (const Vec2 point : path)
        OnDragEvent(point);
}

void CombineCharacterField::Release()
{
    _recordedPath.clear();
    if (std::exchange(_finger, Finger::Up) != Finger::Up)
        OnPointerUpEvent();
}
