#pragma once

#include "game/tournament/TournamentPrizeRemoteConfig.h"

class RewardChestConfigProxy;

// What each place of a room wins in one league.
class TournamentRewardProvider
{
public:
    TournamentRewardProvider(const TournamentPrizeConfig& prizeConfig, LeagueType league, int rewardsCount);

    // Places count from 1. Players beyond the room's capacity win the last prize.
    TournamentRewardType GetRewardTypeByPlace(int place) const;
    const TournamentPrize& GetReward(int place) const { return _rewardsByType.At(GetRewardTypeByPlace(place)); }
    std::shared_ptr<RewardChestConfigProxy> GetRewardProxyByPlace(int place) const;

private:
    LeagueType _league;
    OrderedMap<TournamentRewardType, TournamentPrize> _rewardsByType;
    int _lastFirstCoinsPlace;
    int _lastSecondCoinsPlace;
};
