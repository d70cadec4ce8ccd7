#pragma once

#include "base/events/Event.h"
#include "engine/input/ISwitchable.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"

// Makes its node a button: it can be tapped, also a little beside it when it is small. It has no looks of its own;
// whoever shows it listens to OnLookChange.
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
    // Went down, came up, was switched on or off.
    Event<> OnLookChange;

    // A button that is switched off still takes the touch, but does nothing.
    bool IsInteractable() const override { return _isInteractable; }
    void SetInteractable(bool isInteractable);
    // A finger is on it.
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
    void SetFinger(bool isPressed, bool isInside);

    bool _isInteractable = true;
    bool _isPressed = false;
    bool _isInside = false;
};
