#pragma once

#include "base/events/Event.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"

// An area that can be tapped without being a button, such as the ground behind a dialog. Without listeners it swallows
// the tap: the panel of a dialog needs one, or its background would be tapped through it. Drags go on to what lies
// above in the tree.
class ClickArea : public TouchArea, public IPointerClick
{
public:
    Event<> OnClick;

    void OnPointerClick(PointerEvent&) override { OnClick(); }
};
