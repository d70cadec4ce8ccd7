#pragma once

#include <span>
#include <string>
#include <string_view>

// Numbers and names that several reports share.
namespace AnalyticConsts
{
constexpr int SessionsCounts[] = {5, 10, 15, 20};
constexpr int BannerShownCounts[] = {25, 50, 85, 150};
constexpr int InterstitialShownCounts[] = {2, 5, 10, 20};
constexpr int RewardedVideoFinishedShownCounts[] = {5, 10, 25};

constexpr std::string_view PackFormat = "pack_{0}";
constexpr std::string_view LevelFormat = "level_{0}";
constexpr std::string_view LocaleParameter = "locale";
constexpr std::string_view LevelParameter = "level";
constexpr std::string_view LanguageParameter = "language";
constexpr std::string_view AdRevenueCurrency = "USD";
// Unused: RevenueLevelsInterbalsDataHandler defines how many levels it keeps.
constexpr int KeepRevenuePerLevelCount = 64;

// The highest threshold that a counter has passed since the last one that was reported, or -1.
int DeterminateEventsCount(int currentCount, int lastCount, std::span<const int> thresholds);

// "pack_3_level_12".
std::string LevelName(int packId, int levelId);
}
