#pragma once

#include "game/dialogs/BaseDialogController.h"
#include "game/dialogs/placements/DialogPlacementType.h"

// A dialog that can be asked for by the configuration; it knows at which moment that was.
class BaseCustomViewDialogController : public BaseDialogController
{
public:
    void SetupOpenedFrom(DialogPlacementType placement) { _placementType = placement; }

protected:
    DialogPlacementType PlacementType() const { return _placementType; }

private:
    DialogPlacementType _placementType = DialogPlacementType::None;
};
