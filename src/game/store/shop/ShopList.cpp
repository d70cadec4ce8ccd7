#include "game/store/shop/ShopList.h"

#include "base/log/Dbg.h"
#include "engine/layout/LineGroup.h"
#include "game/advertising/AdsController.h"
#include "game/rewards/moneybox/MoneyBoxController.h"
#include "game/store/activities/ActivitiesStoreItemController.h"
#include "game/store/activities/StoreActivitiesController.h"
#include "game/store/offers/EconomySettings.h"
#include "game/store/offers/StoreRemoteConfigs.h"
#include "game/store/promotions/PromotionProviders.h"
#include "game/store/promotions/SaleController.h"
#include "game/store/shop/gift/GiftStoreItemController.h"
#include "game/store/shop/gift/ShopGifts.h"
#include "game/store/shop/items/BundleStoreItems.h"
#include "game/store/shop/items/MoneyBoxStoreItemController.h"
#include "game/store/shop/items/RowStoreItems.h"
#include "game/store/shop/ShopPurchases.h"
#include "kit/application/Consts.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/List.h"

namespace
{
constexpr float RowSpacing = 16;
// Seconds from one row to the next when they appear, and from the first row to all others when they disappear.
constexpr float ShowStep = 0.1f;
constexpr float ClearStep = 0.05f;

// Whether the row sells the goods of the sale for more money.
bool IsDearer(const StoreItemController& row, const IPurchasingInfoProxy& sale)
{
    const PaymentConfig* price = row.Offer() ? row.Offer()->TryGetPaymentConfig(PaymentConfigType::Current) : nullptr;
    const PaymentConfig* salePrice = sale.TryGetPaymentConfig(PaymentConfigType::Current);
    return price && salePrice && price->PriceUSD > salePrice->PriceUSD &&
           std::ranges::is_permutation(row.Offer()->Goods(), sale.Goods());
}
}

ShopList& ShopList::Build(Node& parent, const Place& place, float topMargin)
{
    ScrollView& scroll = AddList(parent, place, RowSpacing);
    scroll.Content().Find<VerticalGroup>()->SetSettings(
        {.Spacing = RowSpacing, .Margins = {0, topMargin, 0, 56}, .Align = {0.5f, 0}, .FitsHeight = true});
    auto& list = scroll.GetNode().Add<ShopList>();

    Node& row = scroll.Content().AddNode("AllOffers", Place::Center({StoreItemController::Width, 128}));
    Node& button = AddButton(row, Place::Center({560, 112}, {0, -8}), Ocean, "Store.AllOffers").GetNode();
    button.SetName("AllOffersButton");
    list._maximizeRow = row.Add<ShopItemAnimator>(button);
    row.SetActive(false);
    return list;
}

void ShopList::SetPurchases(ShopPurchases& purchases)
{
    _purchases = purchases;
}

Button& ShopList::MaximizeButton() const
{
    return *_maximizeRow->GetNode().FindInSubtree<Button>();
}

bool ShopList::IsAnimated() const
{
    return _config->GetConfigData().NeedAnimateItems;
}

Sequence ShopList::ShowMinimized()
{
    Node& maximizeRow = _maximizeRow->GetNode();
    const Insets& margins = Content().Find<VerticalGroup>()->GetSettings().Margins;
    float height = maximizeRow.Size().Y + margins.Top + margins.Bottom;
    CreateActivitiesItem();
    for (const StoreItemController* item : Items())
        height += item->GetNode().Size().Y;

    for (const std::string& id : _config->GetConfigData().MinBundleList)
    {
        const auto offer = _economy->TryGetBundleConfig([&](const auto& other) { return other.OfferId() == id; });
        StoreItemController* item = offer && IsBundleAvailable(*offer, false) ? CreateShopItem(offer) : nullptr;
        if (!item)
            continue;
        if (height + item->GetNode().Size().Y > GetNode().Size().Y)
        {
            item->ReturnToPool();
            break;
        }
        height += item->GetNode().Size().Y + RowSpacing;
    }
    // A sale does not take the place of an offer. The list can be scrolled instead.
    CreateSaleItem();
    maximizeRow.MoveToFront();
    maximizeRow.SetActive(true);
    Find<ScrollView>()->SetEdge(ScrollView::Edge::Elastic);
    return Appear();
}

Sequence ShopList::ShowMaximized()
{
    CreateActivitiesItem();
    for (const ShopOfferPtr& offer : _economy->ShopItems())
        if (IsBundleAvailable(*offer, true))
            CreateShopItem(offer);
    CreateSaleItem();
    Find<ScrollView>()->SetEdge(ScrollView::Edge::Clamped);
    return Appear();
}

Sequence ShopList::Appear()
{
    UpdateStates();
    GetNode().GetScene().Layout(Content());
    Find<ScrollView>()->StopMovement();
    Find<ScrollView>()->SetVerticalPosition(1);

    Sequence sequence;
    float time = 0;
    for (const auto& row : Content().Children())
    {
        if (!row->IsActive() || !IsAnimated())
            continue;
        ShopItemAnimator& animator = *row->Find<ShopItemAnimator>();
        animator.OnSetup();
        sequence.Insert(time, animator.AnimateShow());
        time += ShowStep;
    }
    return sequence;
}

Sequence ShopList::AnimateClearAll()
{
    // If the sale ends meanwhile, nothing takes its place.
    _promotionItem = {};
    Sequence sequence;
    float time = 0;
    for (const auto& row : Content().Children())
        if (row->IsActive() && IsAnimated())
            sequence.Insert(std::exchange(time, ClearStep), row->Find<ShopItemAnimator>()->AnimateClear());
    return sequence;
}

void ShopList::ClearElements()
{
    for (StoreItemController* item : Items())
        item->ReturnToPool();
    _maximizeRow->OnReset();
    _maximizeRow->GetNode().SetActive(false);
}

bool ShopList::IsBundleAvailable(const IPurchasingInfoProxy& offer, bool isMaximizeMode) const
{
    switch (offer.Type())
    {
    case StoreProductType::Gift:
        return IsGiftAvailable(offer.OfferId(), isMaximizeMode);
    case StoreProductType::NoAds:
        return !_player->NoAds();
    case StoreProductType::MoneyBox:
        return _moneyBox->Info().IsFull() && _moneyBox->Info().Config.Id == offer.OfferId();
    case StoreProductType::Rewarded:
        return _ads->CanShow(RewardedStoreItemController::Placement);
    default:
        return true;
    }
}

bool ShopList::IsGiftAvailable(const std::string& offerId, bool isMaximizeMode) const
{
    return _gifts->IsUnlocked() && (IsFreeGiftTutorialMode || _gifts->IsIntroduced()) &&
           (isMaximizeMode || !_gifts->IsCollectedToday()) && _gifts->IsTodaysGift(offerId);
}

StoreItemController* ShopList::GetItemFromPool(StoreProductType type)
{
    switch (type)
    {
    case StoreProductType::Sale:
        return &_pool->GetFromPool<SaleStoreItemController>(Content());
    case StoreProductType::Bundle:
        return &_pool->GetFromPool<BundleStoreItemController>(Content());
    case StoreProductType::NoAds:
        return &_pool->GetFromPool<NoAdsStoreItemController>(Content());
    case StoreProductType::Items:
        return &_pool->GetFromPool<ItemsStoreItemController>(Content());
    case StoreProductType::Coins:
        return &_pool->GetFromPool<CoinsStoreItemController>(Content());
    case StoreProductType::Rewarded:
        return &_pool->GetFromPool<RewardedStoreItemController>(Content());
    case StoreProductType::Gift:
        return &_pool->GetFromPool<GiftStoreItemController>(Content());
    case StoreProductType::MoneyBox:
        return &_pool->GetFromPool<MoneyBoxStoreItemController>(Content());
    default:
        throw ArgumentError("there is no row for its type " + EnumName(type));
    }
}

StoreItemController* ShopList::CreateShopItem(const ShopOfferPtr& offer)
{
    StoreItemController* item = nullptr;
    try
    {
        if (offer->Type() != StoreProductType::Gift && offer->ProductId().empty() && !offer->IsPaymentMethodRewarded())
            throw ArgumentError("it has no price");
        item = GetItemFromPool(offer->Type());
        item->Setup(
            offer, {_purchases.Get(), &ShopPurchases::OnBuyItemClick},
            {_purchases.Get(), &ShopPurchases::OnRewardedBuyItemClick});
        item->UpdateState();
        if (item->GetNode().IsActive())
            return item;
    }
    catch (const std::exception& error)
    {
        Dbg::LogWarning(Consts::IAPTag, "The shop cannot show", offer->OfferId() + ":", error.what());
    }
    if (item)
        item->ReturnToPool();
    return nullptr;
}

void ShopList::CreateActivitiesItem()
{
    if (!_activities->IsUnlocked() || _activities->Slots()->BaseSlotsData.empty())
        return;
    auto& item = _pool->GetFromPool<ActivitiesStoreItemController>(Content());
    if (!Guarded("activity slots", [&] { item.Setup(_purchases->Animator()); }))
        item.ReturnToPool();
}

void ShopList::CreateSaleItem()
{
    if (!_sales->HasActiveSale())
        return;
    const ShopOfferPtr offer = _sales->GetCurrentSaleConfig();
    if (!offer)
        return Dbg::LogWarning(Consts::IAPTag, "The sale", _sales->CurrentSalePromotionId(), "has no offer.");
    StoreItemController* item = CreateShopItem(offer);
    if (!item)
        return;
    item->GetNode().SetIndex(0);
    _promotionItem = *item;
    for (StoreItemController* row : Items())
        if (IsDearer(*row, *offer))
            row->GetNode().SetActive(false);
}

Sequence ShopList::HideSaleItem()
{
    Sequence sequence;
    StoreItemController* item = std::exchange(_promotionItem, {}).Get();
    if (!item)
        return sequence;
    item->Content().SetTouchable(false);
    if (IsAnimated())
        sequence.Append(static_cast<SaleStoreItemController*>(item)->OnItemSold());
    for (StoreItemController* row : Items())
    {
        if (!IsDearer(*row, *item->Offer()) || !IsBundleAvailable(*row->Offer(), true))
            continue;
        row->GetNode().SetActive(true);
        if (IsAnimated())
            sequence.Join(row->Animator().AnimateReturn());
    }
    return sequence.OnComplete(_pool->MakeReturnCallback(*item)).SetTag(item);
}

GiftStoreItemController* ShopList::GiftItem() const
{
    return Content().FindInSubtree<GiftStoreItemController>();
}

void ShopList::OnPurchaseComplete(const std::string& offerId)
{
    for (StoreItemController* item : Items())
        item->OnPurchaseComplete(offerId);
}

void ShopList::OnUpdate(float)
{
    if (_player->NoAds() != _hasNoAds)
        UpdateStates();
}

void ShopList::UpdateStates()
{
    _hasNoAds = _player->NoAds();
    for (StoreItemController* item : Items())
    {
        item->UpdateState();
        if (_player->NoAds())
            item->HideNoAds();
    }
}

std::vector<StoreItemController*> ShopList::Items() const
{
    return Content().FindAllInSubtree<StoreItemController>();
}
