#pragma once

#include "base/container/Service.h"
#include "game/events/contest/ContestRules.h"
#include "game/events/contest/FakeContestPlayerSettings.h"
#include "game/events/machine/BaseScheduleEventController.h"

class AnalyticsMap;
class AppAnalytics;
class FakeContestBotPoolController;
class IBotNamesProvider;
class IRewardProxy;
class PlayerSettings;
class RewardHelper;

// In the order in which they are handed out.
ENUM(ContestPrize, FirstChest, SecondChest, Main)

// The regatta: the player collects buoys in levels and races four rivals that the game plays itself.
class FakeContestEventController : public BaseScheduleEventController
{
public:
    using BaseScheduleEventController::BaseScheduleEventController;

    EventMechanicType Type() const override { return EventMechanicType::FakeContest; }
    bool AffectsLevels() const override { return true; }
    bool IsFinalized() const override { return _settings->IsFinalized; }
    void SetFinalized(bool isFinalized) override { _settings->IsFinalized = isFinalized; }
    void OnExpire() override;
    void OnFinish() override;
    // Call it once the race is over. Breaks a tie against the player and updates the tier.
    void FinalizeEvent() override;

    const FakeContestConfig& Config() const { return _config->GetConfigData(); }
    int PlayerId() const { return _playerId; }
    bool IsEventStarted() const { return _playerId >= 0; }

    // Raised with the player's new score.
    ::Event<int> OnPlayerProgressChanged;
    // Does nothing once the race is over.
    void CollectBouy(int count);
    int GetPlayerScore() const;
    // -1 if there is no contest. While the contest runs, the player wins ties.
    int ComputePlayerPlace() const;
    ContestRules::Members GetMembersData() const;
    AnalyticsMap DescribeMembers() const;

    // What the winner gets.
    const OrderedMap<ContainerItemType, int>& Prize() const { return _prize; }
    bool IsDelivered(ContestPrize prize) const { return DeliveredFlag(prize); }
    bool IsDue(ContestPrize prize) const;
    bool CanGetMainPrize() const { return IsDue(ContestPrize::Main); }
    bool HasAnyReward() const;
    // Credit the chest and call MarkDelivered without a wait in between, so that both are saved together.
    std::shared_ptr<IRewardProxy> CreateChest(ContestPrize prize) const;
    void MarkDelivered(ContestPrize prize);

protected:
    void OnStart() override;
    void OnRestore() override;

private:
    void RepairMembers();
    void GeneratePrize();
    void StartBots();
    FakeContestPlayerSettings::Flag& DeliveredFlag(ContestPrize prize) const;

    Service<FakeContestPlayerSettings> _settings;
    Service<const FakeContestRemoteConfig> _config;
    Service<FakeContestBotPoolController> _bots;
    Service<IBotNamesProvider> _names;
    Service<RewardHelper> _rewards;
    Service<PlayerSettings> _player;
    Service<Random> _random;
    Service<AppAnalytics> _analytics;
    int _playerId = -1;
    OrderedMap<ContainerItemType, int> _prize;
};
