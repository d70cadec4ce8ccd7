#pragma once

#include "base/tasks/Task.h"
#include "kit/dialogs/BaseDialogController.h"

#include <vector>

class AppAnalytics;
class EconomySettings;
class InternetConnectionInfoService;
class InventoryController;
class IPurchaser;
class MyDtTime;
class PlayerSettings;
class RouletteController;
class RouletteDialogView;
class RoulettePlayerSettings;
class RouletteSlotView;
class RouletteWheelAnimator;
struct RouletteRewardSlotConfig;

// The screen of the lucky helm. A spin is spent and its prize credited before the wheel begins to turn.
class RouletteDialogController : public BaseDialogController
{
public:
    static RouletteDialogController& Build(Node& parent);

    bool IsCancelable() const override { return !_isWheelSpins && !_isPurchasing; }

    void OnInitialize() override;
    void OnSetup() override;

protected:
    void OnCloseButtonClicked() override;

private:
    void AddSlots();
    void UpdateView();
    void OnSpinClick();
    void SpinForFree();
    void SpinUsingItem();
    void OnRewardedSpinClick();
    Task<> SpinWheel(bool isFree);
    void DeliverReward(bool isFree, const RouletteRewardSlotConfig& reward);
    void OnSkipClick();
    void OnBuySpinsClick();
    void OnPurchaseEnd();
    void OnInfoButtonClick();

    Service<RouletteController> _roulette;
    Service<RoulettePlayerSettings> _settings;
    Service<InventoryController> _inventory;
    Service<PlayerSettings> _player;
    Service<IPurchaser> _purchaser;
    Service<const EconomySettings> _economy;
    Service<const InternetConnectionInfoService> _connection;
    Service<const MyDtTime> _time;
    Service<AppAnalytics> _analytics;

    Ref<RouletteDialogView> _view;
    Ref<RouletteWheelAnimator> _wheelAnimator;
    std::vector<Ref<RouletteSlotView>> _slotViews;
    bool _isWheelSpins = false;
    bool _isPurchasing = false;
};
