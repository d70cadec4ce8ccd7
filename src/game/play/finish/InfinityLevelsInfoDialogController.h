#pragma once

#include "game/dialogs/BaseDialogController.h"

// Tells, once, that the levels go on behind the last pack.
class InfinityLevelsInfoDialogController : public BaseDialogController
{
public:
    static InfinityLevelsInfoDialogController& Build(Node& parent);
};
