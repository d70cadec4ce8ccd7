#pragma once

#include "engine/nodes/Component.h"

// A hand that taps the place below it for as long as it is shown.
class TutorialCursorView : public Component
{
public:
    void OnEnable() override;
    void OnDisable() override;
};

// The size of the place is ignored.
TutorialCursorView& AddTutorialCursor(Node& parent, Place place);
