#pragma once

#include "base/events/Event.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"

class Button;

// An area that can be tapped without being a button, such as the background behind a dialog. Without listeners it
// swallows taps: a dialog's panel needs one, or taps on it would reach the background. Drags are passed on to the nodes
// above it in the tree.
class ClickArea : public TouchArea, public IPointerClick
{
public:
    Event<> OnClick;

    // A tap on the button counts as one on the area.
    void AddActionButton(Button& button);
    // Disabled, it swallows taps.
    void EnableInteraction() { _isInteractable = true; }
    void DisableInteraction() { _isInteractable = false; }

    void OnPointerClick(PointerEvent&) override { Click(); }

private:
    void Click();

    bool _isInteractable = true;
};
