#pragma once

#include "engine/tweens/Sequence.h"
#include "game/play/GameType.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class DailySessionCounterService;
class DialogsQueueController;
class GameRouterController;
class PlayerSettings;
class RemoteValues;
class ShopFreeGiftTutorial;
class ShopList;
class ShopPurchases;
class StoreDialogs;

// The shop. It covers the whole screen, and fills a moment after it has opened:
//
//     dialogs.ShowDialog<StoreDialogController>().OpenedFrom(GameType::None, "quests_dialog");
class StoreDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static StoreDialogController& Build(Node& parent);
    void Construct(
        GameRouterController& router, DialogsQueueController& queue, StoreDialogs& followers,
        DailySessionCounterService& sessions, RemoteValues& config, PlayerSettings& player, InputController& input,
        AppAnalytics& analytics);

    // Whoever opens the shop says from where, for analytics.
    StoreDialogController& OpenedFrom(
        GameType gameType, const std::string& biAnalyticsPlacement, const std::string& biWithElements = "");
    // The gift is introduced during this opening.
    void SetFreeGiftTutorialMode();

    bool IsStayBanner() const override { return false; }
    void OnInitialize() override;
    void OnSetup() override;
    void OnReset() override;

protected:
    void OnDialogAnimationComplete() override;
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    // Each ends the one before.
    CancelToken BeginFilling();
    Task<> FillShopDelay(CancelToken token);
    Task<> OnShopMaximizeClick();
    Task<> OnDateChanged(int days, int daysUtc);
    Task<> ClearList(CancelToken token);
    // The movement ends with the filling.
    Task<> Play(Sequence movement, CancelToken token);
    void ShowDialogTutorial();
    void SetScreenBehindVisible(bool isVisible);

    GameRouterController* _router = nullptr;
    DialogsQueueController* _queue = nullptr;
    StoreDialogs* _followers = nullptr;
    DailySessionCounterService* _sessions = nullptr;
    RemoteValues* _config = nullptr;
    PlayerSettings* _player = nullptr;
    InputController* _input = nullptr;
    AppAnalytics* _analytics = nullptr;

    Ref<ShopList> _list;
    Ref<ShopPurchases> _purchases;
    Ref<Node> _gradientPane;
    Ref<ShopFreeGiftTutorial> _freeGiftTutorial;
    CancelSource _filling;
    Tween _listMovement;
    bool _isSaleItemCreated = false;
    bool _isScreenBehindHidden = false;
};
