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

// Says at how many stars the chests of a month open. It keeps the document with which the game has begun.
class RewardTargetsCalculator : public Object
{
public:
    explicit RewardTargetsCalculator(const RuvuvovodRemoteConfig& config);

    std::vector<int> CalculateTargetValues(DateTime month) const { return TargetValues(_factors, month); }
    static std::vector<int> TargetValues(const std::vector<float>& factors, DateTime month);

private:
    const std::vector<float> _factors;
};

// Draws the goods of a month's chest. It keeps the document with which the game has begun.
class RewardGenerator : public Object
{
public:
    RewardGenerator(
        const RuvuvovodRemoteConfig& config, const CollectionsController& collections, const RewardHelper& rewards,
        Random& random);

    const RuvuvovodRewardChest& GetRewardChest(const std::string& chestId) const;
    // Every kind that the chest names, each in one of its amounts.
    GoodsMap GetRewards(const std::string& chestId) const;

private:
    const RuvuvovodConfig _config;
    const CollectionsController& _collections;
    const RewardHelper& _rewards;
    Random& _random;
};

// Opens a chest of a month: goods, find and the mark that it is open are the player's in one call.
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

    // Nothing while the stars of the month do not reach the target, and for a chest that is open.
    std::optional<GoodsMap> TryClaimRewards(const std::string& chestId, int targetId, int targetValue, DateTime month);
    GoodsMap ClaimRewards(const std::string& chestId, int targetId, DateTime month);

private:
    const RewardGenerator& _generator;
    InventoryController& _inventory;
    CollectionsController& _collections;
    DailyLevelPlayerSettings& _settings;
    AppAnalytics& _analytics;
};
