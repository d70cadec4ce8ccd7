#include "game/rewards/road/RewardRoadController.h"

#include "base/random/Picks.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/chests/RewardHelper.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/rewards/road/RewardRoadDialogController.h"
#include "game/store/purchases/GoodsIssuer.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/time/timers/RealTimeTimerController.h"

#include <algorithm>

RewardRoadController::RewardRoadController(
    RewardRoadRemoteConfig& config, RewardRoadPlayerSettings& settings, const RealTimeTimerFactory& timers,
    InventoryController& inventory, GoodsIssuer& issuer, const RewardHelper& rewards, const MyDtTime& time,
    Random& random, DialogsManager& dialogs, GlobalEventManager& events)
    : _settings(settings),
      _inventory(inventory),
      _issuer(issuer),
      _rewards(rewards),
      _time(time),
      _random(random),
      _dialogs(dialogs),
      _timer(timers.NewTimer(AnalyticsSource))
{
    LoadRoad();
    _timer->OnTimerEnd.Add(this, &RewardRoadController::ResetRewards);
    config.SubscribeAndApply(this, &RewardRoadController::UpdateConfig);
    events.OnPlayerSettingsRestored.Add(this, &RewardRoadController::LoadRoad);
}

RewardRoadController::~RewardRoadController() = default;

void RewardRoadController::Tick()
{
    _timer->UpdateTimer();
}

void RewardRoadController::UpdateConfig(const RewardRoadConfig& config)
{
    _issuer.RemovePreparedAction(ProductId());
    _config = config;
    if (!ProductId().empty())
        _issuer.AddPreparedAction(ProductId(), {this, &RewardRoadController::OnPaymentRestore});
}

std::string RewardRoadController::ProductId() const
{
    const PaymentConfig* payment = _config.PaymentConfig.TryGetPaymentConfig(PaymentConfigType::Current);
    return payment ? payment->ConsoleId : "";
}

void RewardRoadController::LoadRoad()
{
    _road = _settings.RoadReward;
    _road.resize(std::min(_road.size(), MaxSteps));
}

const std::vector<RoadRewardModel>& RewardRoadController::LocalRewardsConfig()
{
    if (_config.Steps.IsEmpty())
    {
        static const std::vector<RoadRewardModel> none;
        return none;
    }
    if (_road.empty())
    {
        _road = GenerateNewRewards();
        _settings.RoadReward = _road;
    }
    // If the timer was lost, a new one must start, or the road would never end.
    if (!_timer->IsUpdateTimer())
        StartTimer();
    return _road;
}

void RewardRoadController::StartTimer()
{
    _timer->StartTimer(_time.UtcNow(), TimeSpan::FromHours(_config.CooldawnHours));
}

std::vector<RoadRewardModel> RewardRoadController::GenerateNewRewards()
{
    std::vector<RoadRewardModel> road;
    for (const auto& [key, step] : _config.Steps)
    {
        const ContainerItemType kind = GetRandomItem(step.Rewards.Keys(), _random);
        const int amount = GetRandomItem(step.Rewards.At(kind), _random);
        if (_rewards.IsRewardItemAvailable(kind))
            road.push_back({step.Type, kind, amount});
        else
            road.push_back(
                {step.Type, RewardHelper::AlternativeItemType, amount * RewardHelper::AlternativeItemAmount});
    }
    return road;
}

int RewardRoadController::CurrentStep() const
{
    return std::clamp(_settings.RewardRoadStep.Get(), 0, int(MaxSteps));
}

void RewardRoadController::SetCurrentStep(int step)
{
    _settings.RewardRoadStep = step;
}

void RewardRoadController::ResetRewards()
{
    _road.clear();
    _settings.RewardRoadStep = 0;
    _settings.RoadReward.Delete();
}

void RewardRoadController::ApplyReward(const GoodsMap& rewards, CurrencyMonetizationType monetizationType)
{
    _inventory.DeliverShopGoods(
        rewards,
        BiAnalyticsHelper::BuildIncomeParameters(AnalyticsSource, CurrencySourceType::DailyBonus, monetizationType));
}

// Called when the road's product is being delivered, perhaps long after it was paid. The player gets its goods whatever
// happens here.
void RewardRoadController::OnPaymentRestore()
{
    auto* dialog = _dialogs.GetDialog<RewardRoadDialogController>();
    const int step = CurrentStep();
    const bool isBoughtStep = step < int(_road.size()) && _road[size_t(step)].Type == RoadRewardType::InApp;
    if (isBoughtStep && dialog && dialog->IsOpened())
        dialog->DeliverReward(CurrencyMonetizationType::Iap);
    else if (isBoughtStep)
        SetCurrentStep(step + 1);
    else if (dialog)
        dialog->UnlockInput();
}
