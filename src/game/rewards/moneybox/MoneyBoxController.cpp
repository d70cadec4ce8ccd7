#include "game/rewards/moneybox/MoneyBoxController.h"

#include "base/collections/Search.h"
#include "base/log/Dbg.h"
#include "game/analytics/AppAnalytics.h"
#include "game/rewards/moneybox/MoneyBoxPlayerSettings.h"
#include "game/rewards/moneybox/MoneyBoxViewConfigs.h"
#include "game/store/offers/EconomySettings.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/timers/RealTimeTimerController.h"

#include <algorithm>

MoneyBoxController::MoneyBoxController(
    PiggyBankRemoteConfig& config, MoneyBoxPlayerSettings& settings, const PlayerSettings& player,
    const EconomySettings& economy, const RealTimeTimerFactory& timers, const MyDtTime& time, AppAnalytics& analytics,
    GlobalEventManager& events)
    : _settings(settings),
      _player(player),
      _economy(economy),
      _time(time),
      _analytics(analytics),
      _timer(timers.NewTimer("money_box"))
{
    _timer->OnTimerEnd.Add(this, &MoneyBoxController::ResetMoneyBox);
    config.SubscribeAndApply(this, &MoneyBoxController::OnRemoteConfigLoaded);
    events.OnPlayerSettingsRestored.Add(this, &MoneyBoxController::UpdateMoneyBox);
}

MoneyBoxController::~MoneyBoxController() = default;

void MoneyBoxController::OnRemoteConfigLoaded(const PiggyBankConfig& config)
{
    _config = config;
    if (_config.MoneyBoxes.empty())
        Dbg::LogWarning("[MoneyBox]", "piggy_bank_config has no tiers: there is no money box.");
    for (const MoneyBoxConfig& tier : _config.MoneyBoxes)
        if (!MoneyBoxTiersNameConfig::Has(tier.Id))
            Dbg::LogWarning("[MoneyBoxSpritesConfig] Pig layers not found for id '" + tier.Id + "'");
    UpdateMoneyBox();
}

void MoneyBoxController::Tick()
{
    if (_info.TimerController)
        _timer->UpdateTimer();
}

void MoneyBoxController::UpdateMoneyBox()
{
    if (MoneyBoxesCount() == 0)
    {
        _timer->StopTimer();
        _info = {};
        return OnChanged(_info);
    }

    _info.Index = std::clamp(_settings.MoneyBoxId.Get(), 0, MoneyBoxesCount() - 1);
    _info.Config = _config.MoneyBoxes[size_t(_info.Index)];
    _info.StoredCoins = std::max(0, std::min(_settings.StoredCoins.Get(), _info.Config.Parameters.MaxCoins));
    _info.TimerController = _info.Config.Parameters.Timer < 1 ? nullptr : _timer.get();
    if (_settings.StoredCoins != _info.StoredCoins)
        _settings.StoredCoins = _info.StoredCoins;
    UpdateBundleConfig();
    OnChanged(_info);

    // The box's time starts with its first coins. The timer must not run on if a new document sets no time limit.
    if (!_info.TimerController)
        _timer->StopTimer();
    else if (!_info.IsEmpty())
        _timer->StartTimer(_time.UtcNow(), TimeSpan::FromHours(_info.Config.Parameters.Timer));
}

void MoneyBoxController::UpdateBundleConfig()
{
    const auto bundle = FindBundle(_info.Config.Id);
    if (bundle)
        bundle->SetCoins(_info.StoredCoins);
    _info.BundleConfig = bundle;
}

std::shared_ptr<StoreBundleViewConfigProvider> MoneyBoxController::FindBundle(const std::string& id) const
{
    for (const auto& bundle : _economy.MoneyBoxConfig())
        if (bundle->OfferId() == id)
            return bundle;
    return nullptr;
}

// Compares the prices as the player sees them, because a document only knows those in dollars.
int MoneyBoxController::DiscountPercentage() const
{
    const auto& box = _info.BundleConfig;
    if (!box || box->IsPaymentMethodRewarded())
        return 0;
    const std::string price = _economy.GetPrice(box->ProductId());
    int64_t coins = 0;
    for (const auto& offer : _economy.BundlesConfigs())
        if (offer->Type() == StoreProductType::Coins && _economy.GetPrice(offer->ProductId()) == price)
            coins = std::max<int64_t>(coins, offer->AmountOf(ContainerItemType::Coins));
    return coins == 0 ? 0 : std::max(0, int(_info.StoredCoins * int64_t(100) / coins) - 100);
}

void MoneyBoxController::SetStoredCoins(int amount)
{
    if (MoneyBoxesCount() == 0)
        return;
    if (_info.IsEmpty())
        _settings.IsPayForMoneyBox = false;
    const bool couldBeOpened = _info.IsCanTakeMoney();
    const bool wasFull = _info.IsFull();

    _settings.StoredCoins = std::max(0, amount);
    UpdateMoneyBox();
    if ((!couldBeOpened && _info.IsCanTakeMoney()) || (!wasFull && _info.IsFull()))
        IsShowDialog = true;
}

void MoneyBoxController::ResetMoneyBox()
{
    _timer->StopTimer();
    IsShowDialog = false;
    _settings.ActivitiesCount += 1;
    _settings.StoredCoins = 0;
    UpdateMoneyBox();
}

std::optional<int> MoneyBoxController::TryGetMoneyBoxIndexById(const std::string& id) const
{
    const int index = IndexWhere(_config.MoneyBoxes, [&](const MoneyBoxConfig& tier) { return tier.Id == id; });
    return index < 0 ? std::nullopt : std::optional(index);
}

bool MoneyBoxController::TrySetMoneyBoxIndex(int index)
{
    if (MoneyBoxesCount() == 0)
        return false;
    index = std::clamp(index, 0, MoneyBoxesCount() - 1);
    if (!FindBundle(_config.MoneyBoxes[size_t(index)].Id))
        return false;

    IsShowUpgradeDialog = index != _info.Index && index > 0;
    _settings.MoneyBoxId = index;
    ResetMoneyBox();
    _analytics.TrackMoneyBoxTierIncrease(index + 1);
    return true;
}

void MoneyBoxController::OpenMoneyBox()
{
    _settings.IsPayForMoneyBox = true;
    const int minutesLeft = _info.TimerController ? _info.TimerController->TotalSeconds() / 60 : 0;
    _analytics.TrackMoneyBoxBuy(_info.Index + 1, _info.StoredCoins, _player.TotalLevelId);
    _analytics.TrackOpenMoneyBox(_info.StoredCoins, minutesLeft, _settings.ActivitiesCount);
    UpgradeMoneyBox();
}

// A box that is sold for videos keeps its tier. The largest tier is followed by the smallest one.
void MoneyBoxController::UpgradeMoneyBox()
{
    if (_settings.GetPaymentConfigType() == PaymentConfigType::Rewarded)
    {
        TrySetMoneyBoxIndex(_info.Index);
        return;
    }
    for (int step = 1; step <= MoneyBoxesCount(); ++step)
        if (TrySetMoneyBoxIndex((_info.Index + step) % MoneyBoxesCount()))
            return;
}
