#pragma once

#include "game/store/buttons/PurchaseButtonView.h"
#include "game/store/buttons/PurchasingBehaviours.h"
#include "game/store/offers/IPurchasingInfoProxy.h"
#include "kit/widgets/controls/Buttons.h"

class EconomySettings;
class PlayerSettings;

// Makes the button of its node sell an offer: it shows the price or the videos watched so far, and tells its owner of a
// tap. Money is only asked for when the player is online.
class PurchaseButtonController : public Component
{
public:
    using OnPurchase = Callback<OfferPtr>;
    using OnRewarded = Callback<OfferPtr, RewardedPlacements>;

    // The views that show the button's state. Set them before Setup; AddPurchaseButton has already set the usual ones.
    void SetPurchaseButtonView(Ref<IPurchaseButtonView> view) { _purchaseButtonView = std::move(view); }
    void SetInteractableStateSwitcher(Ref<IInteractableStateSwitcherView> view) { _interactableSwitcher = view; }
    // One is shown for offers that cost money, the other for those that cost videos; either may be null.
    void SetPanes(Ref<Node> buyModePane, Ref<Node> rewardedVideoModePane)
    {
        _panes = {std::move(buyModePane), std::move(rewardedVideoModePane)};
    }
    void AddComponentStateSwitcher(Ref<IPurchasingComponentStateSwitcher> switcher) { _switchers.push_back(switcher); }
    void AddRewardedStateListener(Ref<IRewardedPurchasingStateListener> listener) { _listeners.push_back(listener); }
    void SetRewardPlacement(RewardedPlacements placement) { _rewardedPlacement = placement; }

    // Can be called again at any time, for example for another offer. Either callback may be empty.
    void Setup(OfferPtr offer, OnPurchase onPurchase, OnRewarded onRewarded);
    void Setup(OfferPtr offer, OnPurchase onPurchase, OnRewarded onRewarded, RewardedPlacements placement);
    // Ends the sale of the offer, for example when the owner returns to its pool.
    void OnReset();

    // While this is locked, the button does not update what it shows.
    void SetUpdateStateLocked(bool isLocked) { _isUpdateLocked = isLocked; }
    void SetInteractable(bool isInteractable);
    void UpdateState();
    void UpdatePrice();

    void OnCreate() override;
    void OnEnable() override { UpdateState(); }
    void OnPause(bool) override { UpdateState(); }
    void OnUpdate(float seconds) override;

private:
    static constexpr float TimerInterval = 1;

    std::unique_ptr<IPurchasingBehaviour> MakeBehaviour(OnPurchase onPurchase, OnRewarded onRewarded);
    void UpdateRewardedProgress();
    void OnButtonClick();

    Service<AdsController> _ads;
    Service<AdvertisingRules> _rules;
    Service<DialogsManager> _dialogs;
    Service<InternetConnectionInfoService> _connection;
    Service<EconomySettings> _economy;
    Service<PlayerSettings> _player;

    Ref<IPurchaseButtonView> _purchaseButtonView;
    Ref<IInteractableStateSwitcherView> _interactableSwitcher;
    SimpleComponentStateSwitcher _panes;
    std::vector<Ref<IPurchasingComponentStateSwitcher>> _switchers;
    std::vector<Ref<IRewardedPurchasingStateListener>> _listeners;
    RewardedPlacements _rewardedPlacement = RewardedPlacements::None;

    // Both are null before Setup and after OnReset.
    OfferPtr _purchasingInfo;
    std::unique_ptr<IPurchasingBehaviour> _purchasingBehaviour;
    bool _isUpdateLocked = false;
    float _timer = 0;
};

// A buy button with the usual looks; its node is called BuyButton.
PurchaseButtonController& AddPurchaseButton(Node& parent, const Place& place, const ButtonOptions& options = {});
