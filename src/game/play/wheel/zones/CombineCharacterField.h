#pragma once

#include "base/events/Event.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"

#include <vector>

class InputController;
class PointerInput;

// Where the finger forms words: the letters and the water around them. Events tell places of the world.
//
// A found word blocks touches until its first letter has landed. A finger that comes down meanwhile, or was down
// before, counts afterwards with all its way: fast players lose no letter. So does the finger whose press has closed
// what lay over the wheel.
class CombineCharacterField : public TouchArea, public IPointerDown, public IPointerUp, public IDrag
{
public:
    Event<Vec2> OnPointerDownEvent;
    Event<Vec2> OnDragEvent;
    Event<> OnPointerUpEvent;

    // A finger whose events were cut off has to come down anew.
    void Forget();

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override { OnDragEvent(event.Position); }

    void OnUpdate(float seconds) override;

private:
    enum class Finger
    {
        Up,
        // Its events come by themselves.
        Pressing,
        // Came down while touches were blocked.
        Waiting,
        // Came and went meanwhile.
        Gone,
        // Its events were cut off: it is followed frame by frame.
        Followed,
        // Belongs to somebody else.
        Foreign,
        // Came down on a dimmed screen, which may go as the swipe begins.
        Covered,
    };

    void OnFingerDown();
    void OnFingerUp();
    bool IsUnder(Vec2 point) const;
    void GoOn();
    void Release();

    Service<PointerInput> _pointer;
    Service<InputController> _input;
    Finger _finger = Finger::Up;
    // Where it was while touches were blocked.
    std::vector<Vec2> _way;
};
