#pragma once

#include "base/events/Callback.h"
#include "game/advertising/AdPlacements.h"

class AdsController;
class AdvertisingRules;
class DialogsManager;
class InternetConnectionInfoService;

// How a tap on a buy button is answered.
class IPurchasingBehaviour
{
public:
    virtual ~IPurchasingBehaviour() = default;

    virtual void Purchase() = 0;
    virtual bool IsPurchasingAvailable() const = 0;
    // Tells the player why not.
    virtual void AlertPurchasingAnavailable() = 0;
};

class PurchasingBehaviour : public IPurchasingBehaviour
{
public:
    explicit PurchasingBehaviour(Callback<> purchaseAction) : _purchaseAction(std::move(purchaseAction)) {}

    // The action may bind the button anew, and so end this behaviour.
    void Purchase() override { Callback<>{_purchaseAction}(); }

private:
    Callback<> _purchaseAction;
};

// Money needs a connection.
class InAppPurchasingBehaviour : public PurchasingBehaviour
{
public:
    InAppPurchasingBehaviour(
        DialogsManager& dialogs, const InternetConnectionInfoService& connection, Callback<> purchaseAction = {})
        : PurchasingBehaviour(std::move(purchaseAction)),
          _dialogs(dialogs),
          _connection(connection)
    {
    }

    bool IsPurchasingAvailable() const override;
    void AlertPurchasingAnavailable() override;

private:
    DialogsManager& _dialogs;
    const InternetConnectionInfoService& _connection;
};

// A missing video only shows where the configuration wants that; whoever plays the video tells the player.
class RewardedPurchasingBehaviour : public PurchasingBehaviour
{
public:
    RewardedPurchasingBehaviour(
        AdsController& ads, AdvertisingRules& rules, RewardedPlacements placement, Callback<> purchaseAction = {})
        : PurchasingBehaviour(std::move(purchaseAction)),
          _ads(ads),
          _rules(rules),
          _placement(placement)
    {
    }

    bool IsPurchasingAvailable() const override;
    void AlertPurchasingAnavailable() override {}

private:
    AdsController& _ads;
    AdvertisingRules& _rules;
    const RewardedPlacements _placement;
};
