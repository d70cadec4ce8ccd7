#pragma once

#include "game/placements/DialogPlacementType.h"
#include "kit/dialogs/BaseDialogController.h"

// A dialog that the configuration can open. It knows at which placement it was opened.
class BaseCustomViewDialogController : public BaseDialogController
{
public:
    void SetupOpenedFrom(DialogPlacementType placement) { _placementType = placement; }

protected:
    DialogPlacementType PlacementType() const { return _placementType; }

private:
    DialogPlacementType _placementType = DialogPlacementType::None;
};
