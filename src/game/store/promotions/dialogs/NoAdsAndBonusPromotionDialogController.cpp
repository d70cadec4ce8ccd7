#include "game/store/promotions/dialogs/NoAdsAndBonusPromotionDialogController.h"

#include "base/log/Dbg.h"
#include "game/store/buttons/PromotionPurchisingViewAnimator.h"
#include "game/store/goods/PriceTags.h"
#include "game/store/goods/StoreSpriteConfig.h"
#include "game/store/promotions/PromotionsViewHelper.h"
#include "kit/application/Consts.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/Shapes.h"

NoAdsAndBonusBundlePane& NoAdsAndBonusBundlePane::Build(Node& parent)
{
    Node& node = AddImage(parent, Place::Center({OfferColumnWidth, 168}), "panels/plain", Colors::TileReward).GetNode();
    auto& pane = node.Add<NoAdsAndBonusBundlePane>();
    pane._noAdsAndPlus = node.AddNode("NoAds");
    AddImage(*pane._noAdsAndPlus, Place::Left({96, 96}, 20), "icons/no-ads");
    AddImage(*pane._noAdsAndPlus, Place::Left({36, 36}, 120), "glyphs/plus", Colors::Ink);

    Node& bonus = node.AddNode("Bonus");
    pane._bonus = bonus;
    pane._bundleImage = AddImage(bonus, Place::Left({120, 120}, 24), "");
    pane._titleText = AddLabel(bonus, Place::TopRow(56, 28, 160), Style::OfferTitle, "", Colors::Ink, AlignX::Left);
    pane._coinsText = AddLabel(bonus, Place::TopRow(48, 88, 160), Style::SecondLine, "", Colors::InkSoft, AlignX::Left);
    pane._purchaseButton = AddPurchaseButton(node, Place::Right({232, 104}, 24));
    pane._sticker = AddSticker(node, Place::Center({128, 128}, {84, 32}));
    node.Add<PurchasingViewAnimatorInfo>(pane._bundleImage->GetNode(), pane._bundleImage->GetNode());
    return pane;
}

void NoAdsAndBonusBundlePane::InitializeView(const IPurchasingInfoProxy& offer, bool isMinimizedView)
{
    using namespace PromotionsViewHelper;
    OfferViewData view(*_texts);
    view.AddText(TitleKey, offer.OfferId() + TitlePostfix);
    view.AddText(StickerTextKey, offer.OfferId() + StickerTextPostfix);
    const int coins = offer.AmountOf(ContainerItemType::Coins);
    const bool hasSticker = view.Has(StickerTextKey);

    GetNode().SetName(offer.OfferId());
    _noAdsAndPlus->SetActive(!isMinimizedView);
    _bonus->SetPlace(Place::Fill(isMinimizedView ? 0 : 136, 0, hasSticker && isMinimizedView ? 400 : 272));
    _bundleImage->SetPicture(
        coins > 0 ? StoreSpriteConfig::GetGoodsSprite(ContainerItemType::Coins, coins) : "icons/gift");
    _titleText->SetText(view.GetOrEmpty(TitleKey));
    SetText(*_coinsText, coins > 0 ? Phrase("Store.CoinsAmount", coins, _texts->Number(coins)) : Phrase());
    _sticker->Show(view.GetOrEmpty(StickerTextKey));
    // The full row has no room for the sticker beside its texts.
    _sticker->GetNode().SetPosition(isMinimizedView ? Vec2{88, 0} : Vec2{364, 112});
}

void NoAdsAndBonusPromotionDialogView::LayOut(Node& column)
{
    AddOfferPicture(column, "icons/no-ads");
    _bundleNameText = AddOfferName(column);
}

void NoAdsAndBonusPromotionDialogView::UpdateView(const IPromotionDialogViewConfigProvider& config)
{
    BaseSaleDialogView::UpdateView(config);
    SetTextOrHide(*_bundleNameText, config.GetView(Texts()).GetOrEmpty(PromotionsViewHelper::NameKey));
}

NoAdsAndBonusPromotionDialogController& NoAdsAndBonusPromotionDialogController::Build(Node& parent)
{
    using View = NoAdsAndBonusPromotionDialogView;
    auto& dialog = AddPromotionDialog<NoAdsAndBonusPromotionDialogController, View>(parent);
    dialog._bundlesContainer = AddOfferColumn(dialog);
    dialog.Find<View>()->LayOut(*dialog._bundlesContainer);
    AddPurchaseCelebration(dialog.GetNode());
    return dialog;
}

void NoAdsAndBonusPromotionDialogController::Setup(PromotionPtr config, DialogPlacementType placementType)
{
    constexpr size_t places = 4;
    BasePromotionDialogController::Setup(std::move(config), placementType);
    std::vector<OfferPtr> offers = Config().PurchasingInfoList();
    if (offers.size() > places)
    {
        Dbg::LogWarning(Consts::PromotionsTag, Config().PromotionId(), "has more offers than its dialog has places.");
        offers.resize(places);
    }
    for (const OfferPtr& offer : offers)
    {
        auto& pane = _uiElementsPool->GetFromPool<NoAdsAndBonusBundlePane>(*_bundlesContainer);
        pane.InitializeView(*offer, offers.size() > 1);
        AddOffer(pane.PurchaseButton(), offer, pane.Find<IPurchisingViewAnimatorInfo>());
        _bundles.push_back(pane);
    }
}

void NoAdsAndBonusPromotionDialogController::OnReset()
{
    BasePromotionDialogController::OnReset();
    for (const auto& pane : std::exchange(_bundles, {}))
        _uiElementsPool->ReturnToPool(*pane);
}
