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
    // Tells the player why the purchase is not possible.
    virtual void AlertPurchasingAnavailable() = 0;
};

class PurchasingBehaviour : public IPurchasingBehaviour
{
public:
    explicit PurchasingBehaviour(Callback<> purchaseAction) : _purchaseAction(std::move(purchaseAction)) {}

    // Calls a copy, because the action may set up the button again and thereby destroy this object.
    void Purchase() override { Callback<>{_purchaseAction}(); }

private:
    Callback<> _purchaseAction;
};

// For offers that cost money, which need a connection.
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

// For offers that cost videos. The configuration decides whether the button shows that there is no video. It need not
// tell the player why, because whoever plays the video does.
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
