#include "game/play/wheel/zones/CombineCharacterField.h"

#include "engine/input/PointerInput.h"
#include "engine/input/TouchSearch.h"
#include "game/play/wheel/zones/CombineCharacterZoneProcessor.h"
#include "game/screens/BlackScreen.h"

#include <algorithm>

void CombineCharacterField::IgnorePendingSwipe()
{
    _finishedSwipes.clear();
    if (_finger != Finger::Up && _finger != Finger::Pressing)
        _finger = Finger::Ignored;
}

void CombineCharacterField::OnPointerDown(PointerEvent& event)
{
    // The words that wait come first. OnUpdate follows this finger.
    if (!_finishedSwipes.empty())
        return;
    _finger = Finger::Pressing;
    OnPointerDownEvent(event.Position);
}

void CombineCharacterField::OnPointerUp(PointerEvent&)
{
    if (_finger != Finger::Pressing)
        return;
    // If the press ends while the finger is still down, its events were cut off.
    if (_pointer->IsFingerDown())
        _finger = Finger::Polled;
    else
        Release();
}

void CombineCharacterField::OnDrag(PointerEvent& event)
{
    if (_finger == Finger::Pressing)
        OnDragEvent(event.Position);
}

bool CombineCharacterField::IsFollowing() const
{
    return _zones->HasEntered() ||
           std::ranges::any_of(_recordedPath, [this](Vec2 point) { return _zones->IsLetterAt(point); });
}

void CombineCharacterField::OnUpdate(float)
{
    ReplayFinishedSwipes();
    if (_pointer->IsFingerDown())
        UpdateHeldFinger();
    else
        UpdateLiftedFinger();
}

void CombineCharacterField::UpdateHeldFinger()
{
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
    if (_input->IsLocked() || _finger == Finger::Covered)
        return;
    const std::vector<Vec2> path = std::exchange(_recordedPath, {});
    if (_finger == Finger::Waiting)
        _finger = TryPress(path.front()) ? Finger::Polled : Finger::Ignored;
    if (_finger == Finger::Polled)
        Drag(path);
}

void CombineCharacterField::UpdateLiftedFinger()
{
    // Since the last frame the finger may have reached another letter.
    if (_finger == Finger::Waiting || _finger == Finger::Polled)
        RecordPath();
    if (_finger == Finger::Waiting)
    {
        _finger = Finger::Up;
        _finishedSwipes.push_back(std::exchange(_recordedPath, {}));
        ReplayFinishedSwipes();
    }
    if (_finger == Finger::Polled)
        Drag(_recordedPath);
    Release();
}

void CombineCharacterField::ReplayFinishedSwipes()
{
    // A found word blocks touches again.
    while (!_finishedSwipes.empty() && !_input->IsLocked())
    {
        const std::vector<Vec2> path = std::move(_finishedSwipes.front());
        _finishedSwipes.pop_front();
        if (!TryPress(path.front()))
            continue;
        Drag(path);
        OnPointerUpEvent();
    }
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

bool CombineCharacterField::TryPress(Vec2 point)
{
    // Something else may cover the wheel by now.
    if (!IsTouchTargetAt(point))
        return false;
    OnPointerDownEvent(point);
    return true;
}

void CombineCharacterField::Drag(const std::vector<Vec2>& path)
{
    for (const Vec2 point : path)
        OnDragEvent(point);
}

void CombineCharacterField::Release()
{
    _recordedPath.clear();
    if (std::exchange(_finger, Finger::Up) != Finger::Up)
        OnPointerUpEvent();
}
