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
    using Super = BaseDialogController;

    static RouletteDialogController& Build(Node& parent);
    void Construct(
        RouletteController& roulette, RoulettePlayerSettings& settings, InventoryController& inventory,
        PlayerSettings& player, IPurchaser& purchaser, const EconomySettings& economy,
        const InternetConnectionInfoService& connection, const MyDtTime& time, AppAnalytics& analytics);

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

    RouletteController* _roulette = nullptr;
    RoulettePlayerSettings* _settings = nullptr;
    InventoryController* _inventory = nullptr;
    PlayerSettings* _player = nullptr;
    IPurchaser* _purchaser = nullptr;
    const EconomySettings* _economy = nullptr;
    const InternetConnectionInfoService* _connection = nullptr;
    const MyDtTime* _time = nullptr;
    AppAnalytics* _analytics = nullptr;

    Ref<RouletteDialogView> _view;
    Ref<RouletteWheelAnimator> _wheelAnimator;
    Ref<Node> _slotsParent;
    std::vector<Ref<RouletteSlotView>> _slotViews;
    bool _isWheelSpins = false;
    bool _isPurchasing = false;
};
