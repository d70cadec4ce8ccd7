#pragma once

#include "kit/dialogs/BaseDialogController.h"

// Thanks the player who has filled the last aquarium.
class AquariumEndDialogController : public BaseDialogController
{
public:
    static AquariumEndDialogController& Build(Node& parent);
};
