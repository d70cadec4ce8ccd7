#pragma once

#include "base/container/Container.h"
#include "base/objects/Object.h"
#include "game/rewards/road/RewardRoadPlayerSettings.h"
#include "game/rewards/road/RewardRoadRemoteConfig.h"
#include "kit/goods/CurrencySourceType.h"
#include "kit/goods/GoodsMap.h"

#include <memory>
#include <string>
#include <vector>

class DialogsManager;
class GlobalEventManager;
class GoodsIssuer;
class InventoryController;
class MyDtTime;
class Random;
class RealTimeTimerController;
class RealTimeTimerFactory;
class RewardHelper;

// A row of small rewards that the player collects one after another: for nothing, for a video or for money. A road is
// generated when it is first needed and lasts some hours; then a new one begins.
class RewardRoadController : public Object, public ITickable
{
public:
    static constexpr const char* AnalyticsSource = "reward_road";
    // The dialog has room for this many steps.
    static constexpr size_t MaxSteps = RewardRoadConfig::MaxSteps;

    RewardRoadController(
        RewardRoadRemoteConfig& config, RewardRoadPlayerSettings& settings, const RealTimeTimerFactory& timers,
        InventoryController& inventory, GoodsIssuer& issuer, const RewardHelper& rewards, const MyDtTime& time,
        Random& random, DialogsManager& dialogs, GlobalEventManager& events);
    ~RewardRoadController() override;

    const RewardRoadConfig& Config() const { return _config; }
    // What is bought for a step; empty when the document sells nothing.
    std::string ProductId() const;
    RealTimeTimerController& Timer() const { return *_timer; }

    // The steps of the current road. Empty while the document has none.
    const std::vector<RoadRewardModel>& LocalRewardsConfig();
    int CurrentStep() const;
    void SetCurrentStep(int step);
    bool IsEnyRewardCollected() const { return CurrentStep() > 0; }
    bool IsAllRewardCollected() { return CurrentStep() >= int(LocalRewardsConfig().size()); }

    void ApplyReward(const GoodsMap& rewards, CurrencyMonetizationType monetizationType);
    void ResetRewards();

    void Tick() override;

private:
    void UpdateConfig(const RewardRoadConfig& config);
    void LoadRoad();
    void StartTimer();
    std::vector<RoadRewardModel> GenerateNewRewards();
    void OnPaymentRestore();

    RewardRoadPlayerSettings& _settings;
    InventoryController& _inventory;
    GoodsIssuer& _issuer;
    const RewardHelper& _rewards;
    const MyDtTime& _time;
    Random& _random;
    DialogsManager& _dialogs;
    RewardRoadConfig _config;
    // A copy of the stored road, because the button on the menu needs it in every frame.
    std::vector<RoadRewardModel> _road;
    std::unique_ptr<RealTimeTimerController> _timer;
};
