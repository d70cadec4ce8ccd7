#pragma once

#include "base/events/Event.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"

class Button;

// An area that can be tapped without being a button, such as the ground behind a dialog. Without listeners it swallows
// the tap: the panel of a dialog needs one, or its background would be tapped through it. Drags go on to what lies
// above in the tree.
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
