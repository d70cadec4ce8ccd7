#pragma once

#include "base/events/Event.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"

#include <deque>
#include <vector>

class CombineCharacterZoneProcessor;
class InputController;
class PointerInput;

// The area in which the finger forms words: the letters and the water around them. Events carry world positions.
//
// A found word blocks touches until its first letter has landed. What the finger does in the meantime is recorded and
// replayed afterwards, so that fast players lose no letters and no words. The same happens if the press has closed
// something that covered the wheel.
class CombineCharacterField : public TouchArea,
                              public IPointerDown,
                              public IPointerUp,
                              public IDrag,
                              public IFingerFollower
{
public:
    Event<Vec2> OnPointerDownEvent;
    Event<Vec2> OnDragEvent;
    Event<> OnPointerUpEvent;

    // Call it when a level starts: a finger that was blocked or cut off before chooses nothing until it comes down
    // again.
    void IgnorePendingSwipe();

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;

    // False for a hand that rests in the water.
    bool IsFollowing() const override;

    void OnUpdate(float seconds) override;

private:
    enum class Finger
    {
        Up,
        // Its events arrive normally.
        Pressing,
        // Came down while touches were blocked.
        Waiting,
        // Its events were cut off: it is followed frame by frame.
        Polled,
        // Belongs to something else on the screen.
        Ignored,
        // Came down on a dimmed screen, which may go as the swipe begins.
        Covered,
    };

    void UpdateHeldFinger();
    void UpdateLiftedFinger();
    void ReplayFinishedSwipes();
    void RecordPath();
    bool IsTouchTargetAt(Vec2 point) const;
    bool TryPress(Vec2 point);
    void Drag(const std::vector<Vec2>& path);
    void Release();

    Service<PointerInput> _pointer;
    Service<InputController> _input;
    Service<CombineCharacterZoneProcessor> _zones;
    Finger _finger = Finger::Up;
    // The finger's path that has yet to be replayed.
    std::vector<Vec2> _recordedPath;
    // The paths of earlier fingers, which came down and were lifted while touches were blocked.
    std::deque<std::vector<Vec2>> _finishedSwipes;
};
