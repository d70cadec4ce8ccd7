#pragma once

#include "base/objects/Object.h"
#include "game/placements/DialogPlacementType.h"
#include "game/store/promotions/PromotionProviders.h"

class BaseDialogController;
class DialogsManager;

// Opens the dialog that fits a promotion. Only that of a sale takes the banner away.
class PromotionDialogsFactory : public Object
{
public:
    explicit PromotionDialogsFactory(DialogsManager& dialogs) : _dialogs(dialogs) {}

    BaseDialogController& GetDialog(const PromotionPtr& promotion, DialogPlacementType placement);

private:
    DialogsManager& _dialogs;
};
