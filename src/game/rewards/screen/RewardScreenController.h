#pragma once

#include "base/tasks/Task.h"
#include "game/rewards/screen/content/BaseRewardContentScreenView.h"
#include "kit/goods/CurrencySourceType.h"

class AppAnalytics;
class DialogsManager;
class GameRouterController;
class InputController;
class RewardChestMechanicController;
class RewardChestPurchasingController;
class RewardConfirmationScreenView;
class RewardPlayerSettings;
class RewardSequenceProgressController;

// The screen on which a chest flies in, opens and is collected, with or without its bonus.
// RewardChestMechanicController creates it. Collecting is the only way out: the back key does nothing here.
class RewardScreenController : public PoolableScreen
{
public:
    static RewardScreenController& Build(Node& parent);

    // Raised once when the player has left; the screen is back in its pool by then.
    Event<> OnHide;
    // Completes when OnHide is raised.
    Task<> UntilHidden();

    // Credits the main goods of the chest before returning, and reports them with the source and monetization. The
    // chest flies in from a world position; the callback follows when it has landed.
    void ShowScreen(
        Vec2 startRewardPosition, CurrencySourceType sourceType, CurrencyMonetizationType monetizationType,
        bool isOpenInstant, Callback<> onComplete = {});
    void ShowScreen(
        const ChestLook& look, Vec2 startRewardPosition, CurrencySourceType sourceType,
        CurrencyMonetizationType monetizationType, bool isOpenInstant, Callback<> onComplete = {});

    BaseRewardContentScreenView& ContentView() const { return *_content; }

    // Called by the buttons that collect the chest.
    void OnSubmitButtonMain();
    void OnSubmitButtonConfiramation();

    void OnReset() override;

private:
    friend class RewardChestMechanicController;

    enum class Stage
    {
        Showing,
        Closed,
        Open,
        Confirmation,
        Leaving,
    };

    void Setup(std::shared_ptr<IRewardProxy> chest, bool isInAppChest, bool isInSequence);
    template <class T>
    void SetupContent(RewardedPlacements rewardedPlacement, CurrencySourceType sourceType)
    {
        SetupContent(_screens->GetFromPool<T>(*_contentParent), rewardedPlacement, sourceType);
    }
    void SetupContent(
        BaseRewardContentScreenView& content, RewardedPlacements rewardedPlacement, CurrencySourceType sourceType);
    void OfferBonus(PurchaseButtonController& button, bool isConfirmation);
    void SetSubmitInteractable(bool isInteractable);

    Task<> PlayShow(ChestLook look, Vec2 startPosition, bool isOpenInstant, Callback<> onComplete);
    void OnRewardClick(bool isInstant);
    void OnRewardOpen();
    void SwitchConfirmationMode();
    void ShowConfirmation(bool isShown);
    void CollectRewardAndHide();
    void OnInAppPurchased();
    void OnPurchaseBonus();
    // Stays while the goods fly, then hides.
    Task<> HideAfter(Sequence collecting);

    Service<RewardChestMechanicController> _chests;
    Service<RewardPlayerSettings> _settings;
    Service<ScreensPool> _screens;
    Service<GameRouterController> _router;
    Service<DialogsManager> _dialogs;
    Service<InputController> _input;
    Service<SoundManager> _sounds;
    Service<AppAnalytics> _analytics;

    Ref<Node> _contentParent;
    Ref<BaseRewardContentScreenView> _content;
    Ref<RewardSequenceProgressController> _sequenceProgress;
    Ref<RewardConfirmationScreenView> _confirmation;
    Ref<RewardChestPurchasingController> _purchasing;
    Ref<CoinCountView> _coins;
    Ref<InventoryButtonView> _bag;

    std::shared_ptr<IRewardProxy> _chest;
    RewardedPlacements _rewardedPlacement = RewardedPlacements::None;
    CurrencySourceType _currencySourceType = CurrencySourceType::Meta;
    Stage _stage = Stage::Showing;
    bool _isInAppChest = false;
    bool _isInSequence = false;
    bool _isDiscountApplied = false;
};
