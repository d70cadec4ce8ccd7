#pragma once

#include "game/dive/progress/DepthSecretsProgressService.h"
#include "kit/goods/ItemType.h"

class AppAnalytics;
class DepthSecretsEnergyRepository;
class InventoryController;
class PlayerSettings;
class Random;

namespace DepthSecretsRewardToItemTypeMapper
{
// Throws for everything but helpers.
ItemType Map(DepthSecretsRewardType type);
}

class DepthSecretsRewardGenerator : public Object
{
public:
    DepthSecretsRewardGenerator(const DepthSecretsRemoteConfig& config, Random& random)
        : _config(config),
          _random(random)
    {
    }

    // Chooses for each slot of the document one of its types at random, and one of the amounts for that type.
    DepthSecretsRewardModel GenerateNewReward();

private:
    const DepthSecretsRemoteConfig& _config;
    Random& _random;
};

class DepthSecretsRewardCommitService : public Object
{
public:
    DepthSecretsRewardCommitService(
        PlayerSettings& player, InventoryController& inventory, DepthSecretsEnergyRepository& energy,
        AppAnalytics& analytics)
        : _player(player),
          _inventory(inventory),
          _energy(energy),
          _analytics(analytics)
    {
    }

    // Credits everything but chests.
    void CommitReward(const DepthSecretsRewardModel& reward, const std::string& source);

private:
    PlayerSettings& _player;
    InventoryController& _inventory;
    DepthSecretsEnergyRepository& _energy;
    AppAnalytics& _analytics;
};

// The reward of the next depth point. It is chosen in advance and saved, so that the map can show it.
class DepthSecretsRewardService : public Object
{
public:
    DepthSecretsRewardService(
        DepthSecretsPlayerSettings& settings, const DepthSecretsDepthPointsService& depthPoints,
        DepthSecretsProgressService& progress, DepthSecretsRewardCommitService& commit,
        DepthSecretsRewardGenerator& generator)
        : _settings(settings),
          _depthPoints(depthPoints),
          _progress(progress),
          _commit(commit),
          _generator(generator)
    {
    }

    // Empty once the last reward has been collected.
    const std::optional<DepthSecretsRewardModel>& Reward() const { return _reward; }

    void UpdateReward() { InitializeReward(GetCurrentDepthPoint()); }
    // The depth point at which the player is, otherwise the next one.
    DepthSecretsDepthPointModel GetCurrentDepthPoint() const;
    bool IsDepthPointWithReward(const DepthSecretsDepthPointModel& point) const
    {
        return _reward && point == _currentDepthPoint;
    }

    bool CanBeAccepted() const;
    // Credits the reward, but leaves its chests to the map. Then chooses the next reward and leaves the depth point,
    // unless it is the last. Returns what was collected.
    DepthSecretsRewardModel CommitCurrentReward(const std::string& source);

private:
    void InitializeReward(const DepthSecretsDepthPointModel& point);
    // Chooses the reward for the next depth point. After the last one there is none.
    void GenerateNewReward();
    void GenerateNewRewardPrivate();
    void ClearReward();

    DepthSecretsPlayerSettings& _settings;
    const DepthSecretsDepthPointsService& _depthPoints;
    DepthSecretsProgressService& _progress;
    DepthSecretsRewardCommitService& _commit;
    DepthSecretsRewardGenerator& _generator;
    DepthSecretsDepthPointModel _currentDepthPoint;
    std::optional<DepthSecretsRewardModel> _reward;
};
