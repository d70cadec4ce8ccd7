#include "game/store/promotions/dialogs/SingleOfferDialogControllers.h"

#include "game/store/buttons/PromotionPurchisingViewAnimator.h"
#include "game/store/goods/GoodsTilesView.h"
#include "game/store/goods/PriceTags.h"
#include "game/store/promotions/PromotionsViewHelper.h"

PurchaseButtonController& SingleOfferDialogView::LayOut(Node& column, std::string picture)
{
    _sticker = AddOfferPicture(column, std::move(picture)).Sticker;
    _bundleNameText = AddOfferName(column);
    _descriptionText = AddOfferDescription(column);
    _goods = AddOfferGoods(column);
    _multiplierText = AddOfferName(column);
    _multiplierText->SetColor(Colors::KelpDeep);
    _multiplierText->GetNode().SetName("Multiplier");
    const PromotionPrice price = AddPromotionPrice(column);
    _oldPrice = price.OldPrice;
    return price.Button;
}

Node& SingleOfferDialogView::Goods() const
{
    return _goods->GetNode();
}

void SingleOfferDialogView::UpdateView(const IPromotionDialogViewConfigProvider& config)
{
    using namespace PromotionsViewHelper;
    BaseSaleDialogView::UpdateView(config);
    const OfferViewData view = config.GetView(Texts());
    const OfferPtr offer = config.PurchasingInfoList().at(0);
    _sticker->Show(view.GetOrEmpty(StickerTextKey));
    SetTextOrHide(*_bundleNameText, view.GetOrEmpty(NameKey));
    SetTextOrHide(*_descriptionText, view.GetOrEmpty(DescriptionKey));
    SetTextOrHide(*_multiplierText, view.GetOrEmpty(MultiplierTextKey));
    _goods->Show(offer->Goods());
    _oldPrice->Show(*offer);
}

void SingleOfferDialogView::OnReset()
{
    _goods->Clear();
}

InstantSpinsPromotionDialogController& InstantSpinsPromotionDialogController::Build(Node& parent)
{
    auto& dialog = AddPromotionDialog<InstantSpinsPromotionDialogController, SingleOfferDialogView>(parent);
    Node& column = AddOfferColumn(dialog);
    dialog._purchaseButtonController = dialog.Find<SingleOfferDialogView>()->LayOut(column, "icons/spin");
    return dialog;
}

void InstantSpinsPromotionDialogController::Setup(PromotionPtr config, DialogPlacementType placementType)
{
    BasePromotionDialogController::Setup(std::move(config), placementType);
    AddOffer(*_purchaseButtonController, Config().PurchasingInfoList().at(0), nullptr);
}

UniqueNoAdsBonusPromotionDialogController& UniqueNoAdsBonusPromotionDialogController::Build(Node& parent)
{
    auto& dialog = AddPromotionDialog<UniqueNoAdsBonusPromotionDialogController, SingleOfferDialogView>(parent);
    SingleOfferDialogView& view = *dialog.Find<SingleOfferDialogView>();
    dialog._purchaseButtonController = view.LayOut(AddOfferColumn(dialog), "icons/no-ads");
    dialog._purchisingViewAnimatorInfo = &dialog.GetNode().Add<PurchasingViewAnimatorInfo>(view.Goods(), view.Goods());
    AddPurchaseCelebration(dialog.GetNode());
    return dialog;
}

void UniqueNoAdsBonusPromotionDialogController::Setup(PromotionPtr config, DialogPlacementType placementType)
{
    BasePromotionDialogController::Setup(std::move(config), placementType);
    AddOffer(*_purchaseButtonController, Config().PurchasingInfoList().at(0), _purchisingViewAnimatorInfo.Get());
}
