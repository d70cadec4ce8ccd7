#include "game/store/promotions/dialogs/SaleDialogControllers.h"

#include "game/store/buttons/PromotionPurchisingViewAnimator.h"
#include "game/store/goods/GoodsTilesView.h"
#include "game/store/goods/PriceTags.h"
#include "game/store/goods/StoreSpriteConfig.h"
#include "game/store/promotions/PromotionsViewHelper.h"
#include "game/store/promotions/SaleController.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/Shapes.h"

void SaleDialogView::LayOut(Node& column)
{
    _headerRibbon = AddChip(column, Place::Center({}), ChipKind::Violet, "Promotion.Special").GetNode();
    const OfferPicture picture = AddOfferPicture(column, "");
    _bundleItemIcon = picture.Picture;
    _sticker = picture.Sticker;
    _bundleNameText = AddOfferName(column);
    _goods = AddOfferGoods(column);
}

void SaleDialogView::SetOldPrice(OldPriceView& oldPrice)
{
    _oldPrice = oldPrice;
}

void SaleDialogView::SetBuyAction(Callback<> action)
{
    GetNode().FindInSubtree<PurchaseButtonController>()->Find<Button>()->OnClick.Add(std::move(action));
}

Node& SaleDialogView::Goods() const
{
    return _goods->GetNode();
}

void SaleDialogView::UpdateView(const IPromotionDialogViewConfigProvider& config)
{
    using namespace PromotionsViewHelper;
    BaseSaleDialogView::UpdateView(config);
    const OfferViewData view = config.GetView(Texts());
    const OfferPtr offer = config.PurchasingInfoList().at(0);
    _headerRibbon->SetActive(view.Has(NeedShowHeaderRibbonKey));
    _bundleItemIcon->SetPicture(StoreSpriteConfig::GetBundleSprite(view.Get(BundleIconKey)));
    _sticker->Show(view.Get(StickerIconKey), view.GetOrEmpty(StickerTextKey));
    SetTextOrHide(*_bundleNameText, view.GetOrEmpty(NameKey));
    _goods->Show(offer->Goods());
    _oldPrice->Show(*offer);
}

void SaleDialogView::SetNoAdsActive(bool isActive)
{
    if (!isActive)
        _goods->HideNoAds();
}

void SaleDialogView::OnReset()
{
    _goods->Clear();
}

void BaseSaleDialogController::LayOutPrice(Node& column, bool losesVideos)
{
    SaleDialogView& view = *Find<SaleDialogView>();
    const PromotionPrice price = AddPromotionPrice(column, losesVideos);
    view.SetOldPrice(price.OldPrice);
    _purchaseButtonController = price.Button;
    _purchaseViewAnimatorInfo = &GetNode().Add<PurchasingViewAnimatorInfo>(view.Goods(), view.Goods());
}

void BaseSaleDialogController::Setup(PromotionPtr config, DialogPlacementType placementType)
{
    BasePromotionDialogController::Setup(std::move(config), placementType);
    Find<BaseSaleDialogView>()->SetNoAdsActive(!Player().NoAds());
    AddOffer(*_purchaseButtonController, Config().PurchasingInfoList().at(0), _purchaseViewAnimatorInfo.Get());
}

InstantSaleDialogController& InstantSaleDialogController::Build(Node& parent)
{
    auto& dialog = AddPromotionDialog<InstantSaleDialogController, SaleDialogView>(parent);
    Node& column = AddOfferColumn(dialog);
    dialog.Find<SaleDialogView>()->LayOut(column);
    dialog.LayOutPrice(column, true);
    AddPurchaseCelebration(dialog.GetNode());
    return dialog;
}

CommonSaleDialogController& CommonSaleDialogController::Build(Node& parent)
{
    auto& dialog = AddPromotionDialog<CommonSaleDialogController, SaleDialogView>(parent);
    Node& column = AddOfferColumn(dialog);
    SaleDialogView& view = *dialog.Find<SaleDialogView>();
    view.LayOut(column);
    dialog.LayOutPrice(column, false);
    AddPurchaseCelebration(dialog.GetNode(), &view.HeaderRibbon());

    Node& time = column.AddNode("Time", Place::Center({272, 64}));
    AddImage(time, Place::Left({56, 56}), "icons/clock");
    Label& label = AddLabel(time, Place::Fill(72), Style::Counter, "", Colors::Ink, AlignX::Left);
    dialog._timerView = label.GetNode().Add<TimerView>();
    return dialog;
}

void CommonSaleDialogController::OnInitialize()
{
    BaseSaleDialogController::OnInitialize();
    _timerView->Initialize(*_saleController);
}

void CommonSaleDialogController::Setup(PromotionPtr config, DialogPlacementType placementType)
{
    BaseSaleDialogController::Setup(std::move(config), placementType);
    _saleController->StartSale(Config().PromotionId());
    StayWhile([&sales = *_saleController] { return sales.HasActiveSale(); });
}

void CommonSaleDialogController::OnOfferSold()
{
    _saleController->OnSold();
}
