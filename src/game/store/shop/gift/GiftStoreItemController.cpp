#include "game/store/shop/gift/GiftStoreItemController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/rewards/chests/RewardChestConfigProxy.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/rewards/screen/content/ChestContentViews.h"
#include "game/store/goods/StoreSpriteConfig.h"
#include "game/store/shop/gift/ShopGifts.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

void GiftStoreItemView::LayOut()
{
    StoreRowView::LayOut();
    Button& button = AddButton(GetNode(), ButtonPlace(), Kelp, "Store.Collect", {.Name = "BuyButton"});
    SetBuyButton(button);
    _button = button.GetNode();
    _doneImage = AddImage(GetNode(), Place::TopRight({80, 80}, 108, 26), "map/node-done").GetNode();
    _doneImage->SetName("Done");
}

void GiftStoreItemView::UpdateView(const IStoreBundleViewConfigProvider& offer)
{
    using namespace StoreBundlesViewHelper;
    const OfferViewData view = offer.GetView(Texts());
    const std::string picture = StoreSpriteConfig::GetBundleSprite(view.Get(BundleIconKey));
    const bool isCollected = _gifts->IsCollectedToday();
    if (isCollected)
        Show(picture, "Store.Gift.Collected", view.GetOrEmpty(DescriptionKey));
    else
        Show(picture, view.GetOrEmpty(NameKey), "Store.Gift.Text");
    Icon().SetGrey(isCollected);
    Icon().SetAlpha(isCollected ? 0.6f : 1);
    _button->SetActive(!isCollected);
    _doneImage->SetActive(isCollected);
}

GiftStoreItemController& GiftStoreItemController::Build(Node& parent)
{
    auto& item = AddItem<GiftStoreItemController>(parent, {Width, StoreRowView::Height});
    item.Content().Add<GiftStoreItemView>().LayOut();
    return item;
}

void GiftStoreItemController::SetupPurchasingButton()
{
    View()->SetBuyAction({this, &GiftStoreItemController::OnBuy});
}

void GiftStoreItemController::OnReset()
{
    StoreItemController::OnReset();
    OnClick = nullptr;
}

void GiftStoreItemController::OnBuy()
{
    const std::optional<GiftType> type = _gifts->TypeOf(Offer()->OfferId());
    const RewardChestConfig* chest = _gifts->ChestOf(Offer()->OfferId());
    if (_gifts->IsCollectedToday() || !type || !chest)
        return;
    _analytics->TrackShopGiftClick(*type);
    OnClick();

    RewardScreenController& screen = _chests->GetRewardScreen<ShopGiftContentScreenView>(
        _chests->CreateChest(*chest), CurrencySourceType::Shop, RewardedPlacements::None);
    _gifts->MarkCollected();
    screen.OnHide.Add(this, &GiftStoreItemController::OnRewardScreenHidden);
    screen.ShowScreen(
        Content().Find<GiftStoreItemView>()->Icon().GetNode().WorldCenter(), CurrencySourceType::DailyBonus,
        CurrencyMonetizationType::Free, true);
}

void GiftStoreItemController::OnRewardScreenHidden()
{
    if (IsInUse())
        View()->UpdateView(*Offer());
}
