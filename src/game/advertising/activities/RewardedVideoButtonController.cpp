#include "game/advertising/activities/RewardedVideoButtonController.h"

#include "game/advertising/activities/ActivityRow.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/AdvertisingRules.h"
#include "game/advertising/rewarded/AddVideoButton.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/store/buttons/RewardedVideoPurchasing.h"
#include "game/store/goods/GoodsTilesView.h"
#include "game/store/offers/EconomySettings.h"
#include "kit/config/RemoteValues.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/player/PlayerSettings.h"

RewardedVideoButtonController& RewardedVideoButtonController::Build(
    Node& parent, const Place& place, CoinCountView& coins)
{
    Node& node = ActivityRow::Add(parent, place, "Activities.Video", Colors::TileEvent);
    node.Add<RewardedVideoPurchasing>(DialogNotificationScreen::DialogScreen);
    auto& row = node.Add<RewardedVideoButtonController>();
    row._coins = coins;
    Node& tile = node.AddNode("Goods", ActivityRow::PicturePlace());
    row._goods = AddGoodsTiles(tile, Place::Fill(), {.Background = Colors::Paper, .Align = 0.5f, .Scale = 1.4f});
    row._button = AddVideoButton(node, ActivityRow::ButtonPlace(), "Activities.Watch", {.Name = "ActivityVideoButton"});
    return row;
}

void RewardedVideoButtonController::OnCreate()
{
    _button->OnClick.Add(this, &RewardedVideoButtonController::OnClick);
}

ShopOfferPtr RewardedVideoButtonController::GetConfig() const
{
    return _economy->TryGetBundleConfig([](const auto& offer) { return offer.Type() == StoreProductType::Rewarded; });
}

void RewardedVideoButtonController::Setup(ShopOfferPtr config, Options options)
{
    _config = std::move(config);
    _options = std::move(options);
    if (_config)
        _goods->Show(_config->Goods());
    UpdateState();
}

void RewardedVideoButtonController::Reset()
{
    _goods->Clear();
    _config = nullptr;
    _options = {};
}

void RewardedVideoButtonController::UpdateState()
{
    GetNode().SetActive(_config && (_player->NoAds() ? _values->RewardedStoreAvailable() : _ads->IsAdsAvailable));
    if (GetNode().IsActive())
        UpdateButton();
}

void RewardedVideoButtonController::OnUpdate(float seconds)
{
    _untilUpdate -= seconds;
    if (_untilUpdate <= 0)
        UpdateButton();
}

void RewardedVideoButtonController::UpdateButton()
{
    _untilUpdate = RewardVideoButton::UpdateTime;
    _button->Find<ButtonStateView>()->UpdateState(
        !_rules->Current().AllowRewadedButtonInactiveState || _ads->CanShow(RewardedPlacements::ActivityDialog));
}

void RewardedVideoButtonController::OnClick()
{
    _options.OnClick();
    if (std::exchange(_isPurchasing, true))
        return;

    // The inventory owns this callback, so the goods are credited even if the dialog is gone by then.
    const Json income = BiAnalyticsHelper::BuildIncomeParameters(
        _options.GoodsSource, _options.SourceType, CurrencyMonetizationType::Rewarded);
    const auto deliver = [row = Ref<RewardedVideoButtonController>(this), player = _player.Get(), offer = _config,
                          income](InventoryController& inventory)
    {
        inventory.DeliverShopGoods(offer->Goods(), income);
        player->StoreRewardedShowCount(offer->OfferId()) = 0;
        if (row)
            row->IsEnabled() ? row->ShowGoods(offer) : row->_coins->Validate();
    };
    Find<RewardedVideoPurchasing>()->Show(
        RewardedPlacements::ActivityDialog, {_inventory.Get(), deliver},
        {this, [](RewardedVideoButtonController& self) { self._isPurchasing = false; }});
}

void RewardedVideoButtonController::ShowGoods(const ShopOfferPtr& offer)
{
    _input->Lock(*this);
    FlyGoods(offer->Goods(), _goods->GetNode().WorldCenter(), _coins.Get(), _bag.Get(), GoodsFlight::Purchase())
        .OnComplete(this, &RewardedVideoButtonController::OnGoodsArrived)
        .OnKill(this, [](RewardedVideoButtonController& self) { self._input->Unlock(self); });
}

void RewardedVideoButtonController::OnGoodsArrived()
{
    UpdateState();
    _input->Unlock(*this);
    Callback<>(_options.OnCollected)();
}
