#pragma once

#include "base/events/Event.h"
#include "engine/input/ISwitchable.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"

// Makes its node a button. A small one also responds to taps just outside its area. It draws nothing itself; views
// listen to OnLookChange.
class Button : public Component,
               public ITouchTarget,
               public ISwitchable,
               public IPointerDown,
               public IPointerUp,
               public IPointerEnter,
               public IPointerExit,
               public IPointerClick
{
public:
    Event<> OnClick;
    // Raised when the button is pressed, released, enabled or disabled.
    Event<> OnLookChange;

    // A button that is switched off still takes the touch, but does nothing.
    bool IsInteractable() const override { return _isInteractable; }
    void SetInteractable(bool isInteractable);
    // Whether a finger is pressing the button.
    bool IsDown() const { return _isPressed && _isInside && _isInteractable; }
    // As if somebody had tapped it.
    void Click();

    Vec2 MinTouchSize() const override { return TouchArea::FingerSize; }

    void OnDisable() override;
    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
    void OnPointerEnter(PointerEvent& event) override;
    void OnPointerExit(PointerEvent& event) override;
    void OnPointerClick(PointerEvent& event) override;

private:
    void SetPressState(bool isPressed, bool isInside);

    bool _isInteractable = true;
    bool _isPressed = false;
    bool _isInside = false;
};
