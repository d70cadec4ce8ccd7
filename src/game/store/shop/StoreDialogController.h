#pragma once

#include "engine/tweens/Sequence.h"
#include "game/levels/GameType.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class DailySessionCounterService;
class DialogsQueueController;
class GameRouterController;
class PlayerSettings;
class RemoteValues;
class ShopFreeGiftTutorial;
class ShopGiftPlayerSettings;
class ShopList;
class ShopPurchases;
class StoreDialogs;

// The shop. It covers the whole screen, and its rows appear a moment after it has been opened:
//
//     dialogs.ShowDialog<StoreDialogController>().OpenedFrom(GameType::None, "quests_dialog");
class StoreDialogController : public BaseDialogController
{
public:
    static StoreDialogController& Build(Node& parent);

    // Whoever opens the shop says from where, for analytics.
    StoreDialogController& OpenedFrom(
        GameType gameType, const std::string& biAnalyticsPlacement, const std::string& biWithElements = "");
    // Makes the shop introduce the gift, until it is closed.
    void SetFreeGiftTutorialMode();

    bool IsStayBanner() const override { return false; }
    void OnInitialize() override;
    void OnSetup() override;
    void OnReset() override;

protected:
    void OnDialogAnimationComplete() override;
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    // Cancels an earlier filling of the list, and returns the token for the new one.
    CancelToken BeginFilling();
    Task<> FillShopDelay(CancelToken token);
    Task<> OnShopMaximizeClick();
    Task<> OnDateChanged(int days, int daysUtc);
    Task<> ClearList(CancelToken token);
    // Plays an animation of the list, and waits until it ends or the token is cancelled. BeginFilling stops the
    // animation.
    Task<> Play(Sequence movement, CancelToken token);
    void ShowDialogTutorial();
    void SetScreenBehindVisible(bool isVisible);

    Service<GameRouterController> _router;
    Service<DialogsQueueController> _queue;
    Service<StoreDialogs> _storeDialogs;
    Service<DailySessionCounterService> _sessions;
    Service<RemoteValues> _config;
    Service<PlayerSettings> _player;
    Service<ShopGiftPlayerSettings> _gifts;
    Service<InputController> _input;
    Service<AppAnalytics> _analytics;

    Ref<ShopList> _list;
    Ref<ShopPurchases> _purchases;
    Ref<Node> _gradientPane;
    Ref<ShopFreeGiftTutorial> _freeGiftTutorial;
    CancelSource _filling;
    Tween _listMovement;
    bool _isSaleItemCreated = false;
    bool _isScreenBehindHidden = false;
};
