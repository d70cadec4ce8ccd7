#pragma once

#include "base/objects/Object.h"
#include "game/placements/DialogPlacementType.h"
#include "game/store/promotions/PromotionProviders.h"

class BaseDialogController;
class DialogsManager;

// Opens the dialog for a promotion. Only the dialog of a sale with a time limit hides the banner.
class PromotionDialogsFactory : public Object
{
public:
    explicit PromotionDialogsFactory(DialogsManager& dialogs) : _dialogs(dialogs) {}

    BaseDialogController& GetDialog(const PromotionPtr& promotion, DialogPlacementType placement);

private:
    DialogsManager& _dialogs;
};
