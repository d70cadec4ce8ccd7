#pragma once

#include "kit/dialogs/BaseDialogController.h"

// Tells the player once that levels go on after the last pack.
class InfinityLevelsInfoDialogController : public BaseDialogController
{
public:
    static InfinityLevelsInfoDialogController& Build(Node& parent);
};
