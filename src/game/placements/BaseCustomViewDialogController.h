#pragma once

#include "game/placements/DialogPlacementType.h"
#include "kit/dialogs/BaseDialogController.h"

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
