#pragma once

#include "base/objects/Ref.h"
#include "base/tasks/Task.h"
#include "engine/tweens/Tween.h"
#include "game/placements/BaseCustomViewDialogController.h"
#include "game/rewards/inventory/GoodsCounters.h"
#include "kit/goods/CurrencySourceType.h"

#include <vector>

class AppAnalytics;
class DialogPlacementsArgumentCollector;
class EconomySettings;
class Node;
class RewardRoadController;
class RewardRoadElementController;
class RewardRoadPlayerSettings;
class RewardRoadPurchasingController;
class TimerView;

// Shows the road of rewards. Only the next step can be collected. If the road ends while it is open, the dialog opens
// again with the new one.
class RewardRoadDialogController : public BaseCustomViewDialogController
{
public:
    static RewardRoadDialogController& Build(Node& parent);

    // For the reports: whether the player opened the dialog, or the game did.
    void SetManuallyOpen(bool isManually) { _isAutoOpen = !isManually; }
    // Collects the open step after it was paid. If it was bought, its goods come with the purchase.
    void DeliverReward(CurrencyMonetizationType monetizationType);
    // Lets the player tap again after a payment that did not collect the step.
    void UnlockInput() { _isInputLocked = false; }

    bool IsCancelable() const override { return !_isInputLocked && !_collecting.IsPlaying(); }

    void OnInitialize() override;
    void OnSetup() override;
    void OnReset() override;

protected:
    void OnDialogAnimationComplete() override;
    void OnCloseButtonClicked() override;

private:
    void AddElements();
    void UpdatePrices();
    void OnElementClick(int id);
    void PlayCollectAnimation(RewardRoadElementController& element);
    Task<> OnTimerEnd();

    Service<RewardRoadController> _road;
    Service<RewardRoadPlayerSettings> _settings;
    Service<EconomySettings> _economy;
    Service<DialogPlacementsArgumentCollector> _arguments;
    Service<AppAnalytics> _analytics;

    std::vector<Ref<RewardRoadElementController>> _elements;
    Ref<RewardRoadPurchasingController> _purchasing;
    Ref<TimerView> _timerView;
    GoodsCounters _counters;
    Tween _collecting;
    // These belong to the road on the screen, even if its time is over.
    int _step = 0;
    int _stepCount = 0;
    bool _isInputLocked = false;
    bool _isTimerEnd = false;
    bool _isAutoOpen = true;
};
