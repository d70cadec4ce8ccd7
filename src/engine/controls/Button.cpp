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

void Button::SetFinger(bool isPressed, bool isInside)
{
    const bool wasDown = IsDown();
    _isPressed = isPressed;
    _isInside = isInside;
    if (IsDown() != wasDown)
        OnLookChange();
}

void Button::OnDisable()
{
    SetFinger(false, false);
}

void Button::OnPointerDown(PointerEvent&)
{
    SetFinger(true, _isInside);
}

void Button::OnPointerUp(PointerEvent&)
{
    SetFinger(false, _isInside);
}

void Button::OnPointerEnter(PointerEvent&)
{
    SetFinger(_isPressed, true);
}

void Button::OnPointerExit(PointerEvent&)
{
    SetFinger(_isPressed, false);
}

void Button::OnPointerClick(PointerEvent&)
{
    Click();
}
