#include "engine/controls/Button.h"

void Button::SetInteractable(bool isInteractable)
{
    if (_isInteractable == isInteractable)
        return;
    _isInteractable = isInteractable;
    OnLookChange();
}

void Button::Click()
{
    if (_isInteractable)
        OnClick();
}

void Button::SetPressState(bool isPressed, bool isInside)
{
    const bool wasDown = IsDown();
    _isPressed = isPressed;
    _isInside = isInside;
    if (IsDown() != wasDown)
        OnLookChange();
}

void Button::OnDisable()
{
    SetPressState(false, false);
}

void Button::OnPointerDown(PointerEvent&)
{
    SetPressState(true, _isInside);
}

void Button::OnPointerUp(PointerEvent&)
{
    SetPressState(false, _isInside);
}

void Button::OnPointerEnter(PointerEvent&)
{
    SetPressState(_isPressed, true);
}

void Button::OnPointerExit(PointerEvent&)
{
    SetPressState(_isPressed, false);
}

void Button::OnPointerClick(PointerEvent&)
{
    Click();
}
