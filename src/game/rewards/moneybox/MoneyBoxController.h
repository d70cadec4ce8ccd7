#pragma once

#include "base/container/Container.h"
#include "base/events/Event.h"
#include "base/objects/Object.h"
#include "game/rewards/moneybox/MoneyBoxInfo.h"
#include "game/rewards/moneybox/PiggyBankRemoteConfig.h"

#include <memory>
#include <optional>
#include <string>

class AppAnalytics;
class EconomySettings;
class GlobalEventManager;
class MoneyBoxPlayerSettings;
class MyDtTime;
class PlayerSettings;
class RealTimeTimerController;
class RealTimeTimerFactory;
class StoreBundleViewConfigProvider;

// Saves coins for each completed level, which the player can buy. After a purchase, the next larger box follows.
class MoneyBoxController : public Object, public ITickable
{
public:
    MoneyBoxController(
        PiggyBankRemoteConfig& config, MoneyBoxPlayerSettings& settings, const PlayerSettings& player,
        const EconomySettings& economy, const RealTimeTimerFactory& timers, const MyDtTime& time,
        AppAnalytics& analytics, GlobalEventManager& events);
    ~MoneyBoxController() override;

    // Raised each time Info was updated.
    Event<MoneyBoxInfo> OnChanged;

    // Set when the dialog of the box, or the one for a new tier, should open at the next opportunity. Whoever opens it
    // clears the flag.
    bool IsShowDialog = false;
    bool IsShowUpgradeDialog = false;

    const MoneyBoxInfo& Info() const { return _info; }
    bool IsInfoEnabled() const { return _config.Info; }
    // 0 means that there is no money box.
    int MoneyBoxesCount() const { return int(_config.MoneyBoxes.size()); }

    void SetStoredCoins(int amount);
    void AddLevelCompleteCoins() { SetStoredCoins(_info.StoredCoins + _info.Config.Parameters.CoinsPerLevel); }
    // Call this when the box was bought and its coins are credited: it becomes empty and moves on to its next tier.
    void OpenMoneyBox();
    // Empties the box without changing its tier.
    void ResetMoneyBox();

    // How many more coins, in per cent, the box gives than the shop does for the same price. 0 if it gives no more, or
    // if the shop has no coins for that price.
    int DiscountPercentage() const;

    std::optional<int> TryGetMoneyBoxIndexById(const std::string& id) const;
    // Switches to an empty box of that tier, if the catalogue sells it.
    bool TrySetMoneyBoxIndex(int index);

    // Updates Info from the saved data and the document.
    void UpdateMoneyBox();
    // Finds the offer of the tier and writes the stored coins into it.
    void UpdateBundleConfig();

    void Tick() override;

private:
    void OnRemoteConfigLoaded(const PiggyBankConfig& config);
    void UpgradeMoneyBox();
    std::shared_ptr<StoreBundleViewConfigProvider> FindBundle(const std::string& id) const;

    MoneyBoxPlayerSettings& _settings;
    const PlayerSettings& _player;
    const EconomySettings& _economy;
    const MyDtTime& _time;
    AppAnalytics& _analytics;
    const std::unique_ptr<RealTimeTimerController> _timer;
    PiggyBankConfig _config;
    MoneyBoxInfo _info;
};
