#pragma once

#include "base/objects/Object.h"
#include "game/rewards/chests/DrawnReward.h"
#include "kit/goods/RewardChestConfig.h"

class GameElements;
class PlayerSettings;
class Random;
class RewardChestMechanicRemoteConfig;

// Draws what is in a chest. The same seed gives the same content, and no other draw of the game is disturbed.
class RewardHelper : public Object
{
public:
    // An item that the player cannot use yet is replaced by so many of these.
    static constexpr ContainerItemType AlternativeItemType = ContainerItemType::Coins;
    static constexpr int AlternativeItemAmount = 5;

    RewardHelper(
        const GameElements& elements, const PlayerSettings& player, const RewardChestMechanicRemoteConfig& config,
        Random& random)
        : _elements(elements),
          _player(player),
          _config(config),
          _random(random)
    {
    }

    // From the game's source of chance.
    int NextSeed();

    DrawnReward GenerateReward(int randomSeed, const std::vector<RewardSlot>& slots) const;
    // One of the kinds in one of its amounts, whether it is available or not.
    static std::pair<ContainerItemType, int> GenerateReward(
        int randomSeed, const OrderedMap<ContainerItemType, std::vector<int>>& rewards);

    bool IsRewardItemAvailable(ContainerItemType kind) const;

private:
    const GameElements& _elements;
    const PlayerSettings& _player;
    const RewardChestMechanicRemoteConfig& _config;
    Random& _random;
};
