#pragma once

#include "base/enums/Enum.h"

// The screen on which the banner is shown.
ENUM(BannerPlacements, GameScreen = 0, FinalScreen = 1)

// What an interstitial follows.
ENUM(
    InterstitialPlacements, FromBackground = 0, CompleteLevel = 1, CompleteDailyLevel = 2,
    CompleteDepthSecretsLevel = 3, InterstitialInsteadOfRewarded = 4)

// What a rewarded video pays for.
ENUM(
    RewardedPlacements, None = 0, Store = 1, RewardedHint = 2, DailyBonus = 3, CalendarReward = 4, AquariumStore = 5,
    BonusWords = 6, Bingo = 7, MoneyBox = 8, StoreBundleInShop = 9, StoreBundleInOffer = 10,
    RewardChestInBonusWords = 11, RewardChestInBingo = 12, RewardChestInCompleteLevels = 13,
    RewardChestInWeeklyQuest = 14, ActivityDialog = 15, RewardChestInCustomEvent = 16, RewardEnergyInRestoreDialog = 17,
    RewardedHintInCrossword = 18, RewardChestInDepthSecrets = 19, StoreCoinsInShop = 20, Roulette = 21, RewardRoad = 22,
    RewardedNoCoinsDialog = 23, RewardedHintInCell = 24, DailyLevel = 25, RewardChestInAquariums = 26,
    RewardChestInTournamnet = 27)

// The names under which the mediation and the reports know the placements.
namespace PlacementsHelper
{
// Throws for a placement that has no name.
const std::string& Convert(RewardedPlacements placement);
const std::string& Convert(InterstitialPlacements placement);
const std::string& Convert(BannerPlacements placement);

// Accepts the placement's name, the name of its enumerator, or its number.
std::optional<RewardedPlacements> TryParseRewarded(std::string_view name);

// The placements that have a name.
std::vector<RewardedPlacements> GetRewardedPlacements();
std::vector<InterstitialPlacements> GetInterstitialPlacements();
std::vector<BannerPlacements> GetBannerPlacements();
}
