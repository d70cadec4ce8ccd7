#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"
#include "game/store/offers/StoreBundleViewConfigProvider.h"
#include "kit/goods/CurrencySourceType.h"

class AdsController;
class AdvertisingRules;
class Button;
class CoinCountView;
class EconomySettings;
class GoodsTilesView;
class HideableInventoryButtonView;
class InputController;
class InventoryController;
class PlayerSettings;
class RemoteValues;

// A row that gives the shop's rewarded goods for one video, and lets them fly.
class RewardedVideoButtonController : public Component
{
public:
    struct Options
    {
        // For the reports.
        std::string GoodsSource;
        CurrencySourceType SourceType = CurrencySourceType::Core;
        Callback<> OnClick;
        // Called when the goods have arrived at their counters.
        Callback<> OnCollected;
    };

    static RewardedVideoButtonController& Build(Node& parent, const Place& place, CoinCountView& coins);

    // The first offer of the shop that is paid with videos, or null.
    ShopOfferPtr GetConfig() const;
    void Setup(ShopOfferPtr config, Options options);
    void Setup(Options options) { Setup(GetConfig(), std::move(options)); }
    // Called before the dialog returns to its pool.
    void Reset();
    // Hides the row if there is no offer, or if this player gets no videos here.
    void UpdateState();

    void OnCreate() override;
    void OnUpdate(float seconds) override;

private:
    void OnClick();
    void UpdateButton();
    void ShowGoods(const ShopOfferPtr& offer);
    void OnGoodsArrived();

    Service<InventoryController> _inventory;
    Service<PlayerSettings> _player;
    Service<const EconomySettings> _economy;
    Service<AdsController> _ads;
    Service<const AdvertisingRules> _rules;
    Service<const RemoteValues> _values;
    Service<InputController> _input;
    Service<HideableInventoryButtonView> _bag;
    Ref<CoinCountView> _coins;
    Ref<GoodsTilesView> _goods;
    Ref<Button> _button;

    ShopOfferPtr _config;
    Options _options;
    float _untilUpdate = 0;
    bool _isPurchasing = false;
};
