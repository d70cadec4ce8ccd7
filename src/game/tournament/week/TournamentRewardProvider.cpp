#include "game/tournament/week/TournamentRewardProvider.h"

#include "base/math/Arithmetic.h"
#include "game/rewards/chests/RewardChestConfigProxy.h"

namespace
{
constexpr int ChestPlaces = 3;
}

TournamentRewardProvider::TournamentRewardProvider(
    const TournamentPrizeConfig& prizeConfig, LeagueType league, int rewardsCount)
    : _league(league),
      _rewardsByType(prizeConfig.Rewards.At(league)),
      _lastFirstCoinsPlace(RoundToInt(prizeConfig.Parameters.FirstCoinsFactor * float(rewardsCount - ChestPlaces))),
      _lastSecondCoinsPlace(RoundToInt(prizeConfig.Parameters.SecondCoinsFactor * float(rewardsCount - ChestPlaces)))
{
}

TournamentRewardType TournamentRewardProvider::GetRewardTypeByPlace(int place) const
{
    if (place <= ChestPlaces)
        return TournamentRewardType(place - 1);
    if (place <= _lastFirstCoinsPlace)
        return TournamentRewardType::FirstCoins;
    return place <= _lastSecondCoinsPlace ? TournamentRewardType::SecondCoins : TournamentRewardType::ThirdCoins;
}

std::shared_ptr<RewardChestConfigProxy> TournamentRewardProvider::GetRewardProxyByPlace(int place) const
{
    RewardEntries reward;
    for (const auto& [kind, amount] : GetReward(place))
        reward.push_back({kind, amount});
    return std::make_shared<RewardChestConfigProxy>(
        "tournament_" + EnumName(_league) + "_" + EnumName(GetRewardTypeByPlace(place)), GetBonusType::RewardedVideo,
        PaymentConfigs(), PaymentConfigs(), std::move(reward));
}
