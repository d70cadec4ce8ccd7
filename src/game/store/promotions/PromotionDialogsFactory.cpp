#include "game/store/promotions/PromotionDialogsFactory.h"

#include "game/store/promotions/dialogs/NoAdsAndBonusPromotionDialogController.h"
#include "game/store/promotions/dialogs/SaleDialogControllers.h"
#include "game/store/promotions/dialogs/SingleOfferDialogControllers.h"
#include "game/store/promotions/dialogs/UniqueDesiredHintPromotionDialogController.h"
#include "kit/dialogs/DialogsManager.h"

namespace
{
BasePromotionDialogController& OpenDialogFor(
    DialogsManager& dialogs, const IPromotionDialogViewConfigProvider* provider)
{
    if (dynamic_cast<const DiscountOfferDialogConfigProvider*>(provider))
        return dialogs.ShowDialog<CommonSaleDialogController>();
    if (dynamic_cast<const InstantSaleDialogConfigProvider*>(provider))
        return dialogs.ShowDialogWithStayBanner<InstantSaleDialogController>();
    if (dynamic_cast<const InstantSpinsDialogConfigProvider*>(provider))
        return dialogs.ShowDialogWithStayBanner<InstantSpinsPromotionDialogController>();
    if (dynamic_cast<const UniqueDesiredHintPromotionDialogConfigProvider*>(provider))
        return dialogs.ShowDialogWithStayBanner<UniqueDesiredHintPromotionDialogController>();
    if (dynamic_cast<const UniqueNoAdsBonusDialogConfigProvider*>(provider))
        return dialogs.ShowDialogWithStayBanner<UniqueNoAdsBonusPromotionDialogController>();
    return dialogs.ShowDialogWithStayBanner<NoAdsAndBonusPromotionDialogController>();
}
}

BaseDialogController& PromotionDialogsFactory::GetDialog(const PromotionPtr& promotion, DialogPlacementType placement)
{
    BasePromotionDialogController& dialog = OpenDialogFor(_dialogs, promotion.get());
    dialog.Setup(promotion, placement);
    return dialog;
}
