#pragma once

#include "kit/dialogs/BaseDialogController.h"

// Tells, once, that the levels go on behind the last pack.
class InfinityLevelsInfoDialogController : public BaseDialogController
{
public:
    static InfinityLevelsInfoDialogController& Build(Node& parent);
};
