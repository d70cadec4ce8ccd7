#pragma once

#include "base/objects/Object.h"
#include "game/rewards/chests/RewardEntries.h"
#include "kit/goods/RewardChestConfig.h"

class GameElements;
class PlayerSettings;
class Random;
class RewardChestMechanicRemoteConfig;

// Chooses the content of a chest at random. The same seed always gives the same content, and does not influence the
// game's other random numbers.
class RewardHelper : public Object
{
public:
    // What the player gets instead of an item that they cannot use yet.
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

    // Taken from the game's random numbers.
    int NextSeed();

    RewardEntries GenerateReward(int randomSeed, const std::vector<RewardSlot>& slots) const;
    // Picks one of the kinds and one of its amounts, even if the player cannot use it yet.
    static std::pair<ContainerItemType, int> GenerateReward(
        int randomSeed, const OrderedMap<ContainerItemType, std::vector<int>>& rewards);

    bool IsRewardItemAvailable(ContainerItemType kind) const;

private:
    const GameElements& _elements;
    const PlayerSettings& _player;
    const RewardChestMechanicRemoteConfig& _config;
    Random& _random;
};
