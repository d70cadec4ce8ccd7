#include "game/advertising/AdPlacements.h"

#include "base/collections/OrderedMap.h"

namespace
{
const OrderedMap<RewardedPlacements, std::string> RewardedNames{
    {RewardedPlacements::Store, "RewardedVideoStore"},
    {RewardedPlacements::RewardedHint, "RewardedVideoHint"},
    {RewardedPlacements::DailyBonus, "RewardedVideoDailyBonus"},
    {RewardedPlacements::CalendarReward, "RewardedVideoCalendarReward"},
    {RewardedPlacements::AquariumStore, "RewardedVideoAquariumStore"},
    {RewardedPlacements::BonusWords, "RewardedVideoBonusWords"},
    {RewardedPlacements::Bingo, "RewardedVideoBingo"},
    {RewardedPlacements::MoneyBox, "RewardedVideoMoneyBox"},
    {RewardedPlacements::StoreBundleInShop, "RewardVideoStoreBundleInShop"},
    {RewardedPlacements::StoreBundleInOffer, "RewardVideoStoreBundleInOffer"},
    {RewardedPlacements::RewardChestInBonusWords, "RewardChestBundleInBonusWords"},
    {RewardedPlacements::RewardChestInBingo, "RewardChestBundleInBingo"},
    {RewardedPlacements::RewardChestInCompleteLevels, "RewardChestBundleInCompleteLvl"},
    {RewardedPlacements::RewardChestInWeeklyQuest, "RewardChestInWeeklyQuest"},
    {RewardedPlacements::ActivityDialog, "RewardedVideoActivityDialog"},
    {RewardedPlacements::RewardChestInCustomEvent, "RewardChestCustomEvent"},
    {RewardedPlacements::RewardEnergyInRestoreDialog, "RewardEnergyInRestoreDialog"},
    {RewardedPlacements::RewardedHintInCrossword, "RewardedHintInCrossword"},
    {RewardedPlacements::RewardChestInDepthSecrets, "RewardChestInDepthSecrets"},
    {RewardedPlacements::StoreCoinsInShop, "RewardVideoStoreCoinsInShop"},
    {RewardedPlacements::Roulette, "RewardVideoRoulette"},
    {RewardedPlacements::RewardRoad, "RewardVideoRewardRoad"},
    {RewardedPlacements::RewardedNoCoinsDialog, "RewardVideoNoCoinsDialog"},
    {RewardedPlacements::RewardedHintInCell, "RewardVideoHintInCell"},
    {RewardedPlacements::DailyLevel, "DailyLevel"},
    {RewardedPlacements::RewardChestInAquariums, "RewardChestInAquariums"},
    {RewardedPlacements::RewardChestInTournamnet, "RewardChestInTournament"},
};

const OrderedMap<InterstitialPlacements, std::string> InterstitialNames{
    {InterstitialPlacements::FromBackground, "FullscreenFromBackground"},
    {InterstitialPlacements::CompleteLevel, "FullscreenCompleteLevel"},
    {InterstitialPlacements::CompleteDailyLevel, "FullscreenCompleteDailyLevel"},
    {InterstitialPlacements::CompleteDepthSecretsLevel, "FullscreenCompleteDepthSecretsLevel"},
    {InterstitialPlacements::InterstitialInsteadOfRewarded, "FullscreenInterInsteadOfRewarded"},
};

const OrderedMap<BannerPlacements, std::string> BannerNames{
    {BannerPlacements::GameScreen, "BannerGameScreen"},
    {BannerPlacements::FinalScreen, "BannerFinalDialog"},
};

template <class Placement>
const std::string& PlacementName(const OrderedMap<Placement, std::string>& names, Placement placement)
{
    if (const std::string* name = names.Find(placement))
        return *name;
    throw MissingKey("[PlacementsHelper] Can't find placement with key " + EnumName(placement));
}
}

const std::string& PlacementsHelper::Convert(RewardedPlacements placement)
{
    return PlacementName(RewardedNames, placement);
}

const std::string& PlacementsHelper::Convert(InterstitialPlacements placement)
{
    return PlacementName(InterstitialNames, placement);
}

const std::string& PlacementsHelper::Convert(BannerPlacements placement)
{
    return PlacementName(BannerNames, placement);
}

std::optional<RewardedPlacements> PlacementsHelper::TryParseRewarded(std::string_view name)
{
    for (const auto& [placement, known] : RewardedNames)
        if (known == name)
            return placement;
    return TryParseEnum<RewardedPlacements>(name);
}

std::vector<RewardedPlacements> PlacementsHelper::GetRewardedPlacements()
{
    return RewardedNames.Keys();
}

std::vector<InterstitialPlacements> PlacementsHelper::GetInterstitialPlacements()
{
    return InterstitialNames.Keys();
}

std::vector<BannerPlacements> PlacementsHelper::GetBannerPlacements()
{
    return BannerNames.Keys();
}
