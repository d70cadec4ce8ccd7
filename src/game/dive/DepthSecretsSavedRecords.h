#pragma once

#include "base/json/EnumByName.h"
#include "cloud/CloudTime.h"
#include "game/dive/DepthSecretsRemoteConfig.h"

#include <climits>

ENUM(DepthSecretsElementType, None = 0, Level = 1, DepthPoint = 2)

// The player's place on the way down, as it is saved.
struct DepthSecretsProgressModel
{
    int Id = INT_MIN;
    bool IsLast = false;
    DepthSecretsElementType ElementType = DepthSecretsElementType::None;

    static DepthSecretsProgressModel NoProgress() { return {}; }
    bool IsNoProgress() const { return *this == NoProgress(); }
    bool IsLastDepthPoint() const { return IsLast && ElementType == DepthSecretsElementType::DepthPoint; }

    bool operator==(const DepthSecretsProgressModel& other) const
    {
        return Id == other.Id && ElementType == other.ElementType;
    }

    void Fields(Archive& a)
    {
        a("Id", Id);
        a("IsLast", IsLast);
        EnumByName(a, "ElementType", ElementType);
    }
};

struct DepthSecretsRewardSlotModel
{
    DepthSecretsRewardType RewardType = DepthSecretsRewardType::Nothing;
    int RewardCount = 0;

    void Fields(Archive& a)
    {
        EnumByName(a, "type", RewardType);
        a("count", RewardCount);
    }
};

// What waits at a depth point.
struct DepthSecretsRewardModel
{
    std::vector<DepthSecretsRewardSlotModel> RewardItems;

    bool Any() const { return !RewardItems.empty(); }
    // The types of all slots that are not empty, in the order of the slots.
    std::vector<DepthSecretsRewardType> PositiveRewardTypes() const;
    int PositiveRewardsCount() const { return int(PositiveRewardTypes().size()); }
    int ChestsCount() const;
    bool HasChestInReward() const { return ChestsCount() > 0; }

    // The total of all slots of this type, or nothing if it is 0.
    std::optional<int> TryGetRewardWithType(DepthSecretsRewardType type) const;
    std::optional<int> TryGetCoinsReward() const { return TryGetRewardWithType(DepthSecretsRewardType::Coins); }
    std::optional<int> TryGetEnergyReward() const { return TryGetRewardWithType(DepthSecretsRewardType::Energy); }
    std::vector<DepthSecretsRewardSlotModel> GetHintRewards() const;

    void Fields(Archive& a) { a("reward", RewardItems); }
};

// DepthSecretsProgressModel as the cloud stores it, with the type as a number.
struct DepthSecretsProgressModelSnapshot
{
    int Id = INT_MIN;
    bool IsLast = false;
    int ElementType = 0;

    void Fields(Archive& a)
    {
        a("Id", Id);
        a("IsLast", IsLast);
        a("ElementType", ElementType);
    }
};

struct DepthSecretsProgressSnapshot
{
    int LevelId = 0;
    DepthSecretsProgressModelSnapshot ProgressModel;

    void Fields(Archive& a)
    {
        a("LevelId", LevelId);
        a("ProgressModel", ProgressModel);
    }
};

// The dive's section of the cloud save.
struct DepthSecretsStateSnapshot
{
    int Energy = 0;
    CloudTime EnergySaveTime;
    // By language.
    OrderedMap<std::string, DepthSecretsProgressSnapshot> State;

    void Fields(Archive& a)
    {
        a("Energy", Energy);
        a("EnergySaveTime", EnergySaveTime);
        a("State", State);
    }
};

struct DepthSecretsProgressState
{
    int LevelId = 0;
    DepthSecretsProgressModel Progress;
    DepthSecretsRewardModel Reward;

    void Fields(Archive& a)
    {
        a("l", LevelId);
        a("p", Progress);
        a("r", Reward);
    }
};

// The dive's part of an exported game.
struct DepthSecretsState
{
    int Energy = 0;
    std::string EnergySaveTime;
    OrderedMap<std::string, DepthSecretsProgressState> State;

    void Fields(Archive& a)
    {
        a("e", Energy);
        a("t", EnergySaveTime);
        a("s", State);
    }
};
