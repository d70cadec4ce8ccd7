#pragma once

#include "base/dates/DateTime.h"
#include "base/objects/Object.h"
#include "game/daily/chests/RuvuvovodConfig.h"
#include "kit/goods/GoodsMap.h"

class AppAnalytics;
class CollectionsController;
class DailyLevelPlayerSettings;
class InventoryController;
class Random;
class RewardHelper;
class RuvuvovodRemoteConfig;
struct RuvuvovodRewardChest;

// Calculates how many stars open each chest of a month. A newer document takes effect at the next start of the game.
class RewardTargetsCalculator : public Object
{
public:
    explicit RewardTargetsCalculator(const RuvuvovodRemoteConfig& config);

    std::vector<int> CalculateTargetValues(DateTime month) const { return TargetValues(_factors, month); }
    static std::vector<int> TargetValues(const std::vector<float>& factors, DateTime month);

private:
    const std::vector<float> _factors;
};

// Chooses the contents of a month's chest at random. A newer document takes effect at the next start of the game.
class RewardGenerator : public Object
{
public:
    RewardGenerator(
        const RuvuvovodRemoteConfig& config, const CollectionsController& collections, const RewardHelper& rewards,
        Random& random);

    const RuvuvovodRewardChest& GetRewardChest(const std::string& chestId) const;
    // Chooses a random amount of every kind of goods in the chest. Coins replace items that the player cannot use yet.
    GoodsMap GetRewards(const std::string& chestId) const;

private:
    const RuvuvovodConfig _config;
    const CollectionsController& _collections;
    const RewardHelper& _rewards;
    Random& _random;
};

// Opens a chest of a month. A single call credits the goods and the find and marks the chest as open, so that nothing
// can be lost or given twice.
class RewardClaimer : public Object
{
public:
    RewardClaimer(
        const RewardGenerator& generator, InventoryController& inventory, CollectionsController& collections,
        DailyLevelPlayerSettings& settings, AppAnalytics& analytics)
        : _generator(generator),
          _inventory(inventory),
          _collections(collections),
          _settings(settings),
          _analytics(analytics)
    {
    }

    // Returns nothing if the month has too few stars, or if the chest is open already.
    std::optional<GoodsMap> TryClaimRewards(const std::string& chestId, int targetId, int targetValue, DateTime month);
    GoodsMap ClaimRewards(const std::string& chestId, int targetId, DateTime month);

private:
    const RewardGenerator& _generator;
    InventoryController& _inventory;
    CollectionsController& _collections;
    DailyLevelPlayerSettings& _settings;
    AppAnalytics& _analytics;
};
