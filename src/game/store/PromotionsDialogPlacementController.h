#pragma once

#include "base/objects/Object.h"

class BaseDialogController;
enum class DialogPlacementType : int;

// Shows offers at their moments.
class PromotionsDialogPlacementController : public Object
{
public:
    // The dialog that was opened, or null.
    BaseDialogController* TriggerAndMemorizePlacement(DialogPlacementType) { return nullptr; }
};
