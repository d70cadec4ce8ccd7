#include "game/levels/selection/PlayerDimensions.h"

#include "engine/resources/TextResources.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/levels/database/CommonLevelsDatabase.h"
#include "game/levels/metrics/AdvertiseMetrics.h"
#include "game/levels/metrics/DayMetrics.h"
#include "game/levels/metrics/LevelMetrics.h"
#include "game/levels/metrics/SessionMetrics.h"
#include "game/rewards/inventory/InventoryPlayerSettings.h"
#include "kit/player/PlayerSettings.h"

PlayerDimensions::PlayerDimensions(
    PlayerSettings& player, const PacksConfig& packs, CommonLevelsDatabase& levels,
    const AnalyticsPlayerSettings& analytics, const InventoryPlayerSettings& inventory, SessionMetrics& sessions,
    DayMetrics& days, LevelMetrics& playedLevels, AdvertiseMetrics& advertisements, const TextResources& texts)
    : _player(player),
      _packs(packs),
      _levels(levels),
      _analytics(analytics),
      _inventory(inventory),
      _sessions(sessions),
      _days(days),
      _playedLevels(playedLevels),
      _advertisements(advertisements)
{
    const std::string meta = "Levels4/Common/" + player.LocaleName.Get() + "/meta";
    _levelMetaVersion = Json::Parse(texts.LoadText(meta)).At("ver").AsInt();
}

void PlayerDimensions::AddInventory(Dimensions& values) const
{
    values.Add("coins_amount", _player.CoinsCount.Get());
    values.Add("hint1_amount", _inventory.Amount(ItemType::Hint1));
    values.Add("hint2_amount", _inventory.Amount(ItemType::Hint2));
    values.Add("hint3_amount", _inventory.Amount(ItemType::Hint3));
    values.Add("hint4_amount", _inventory.Amount(ItemType::Hint4));
    values.Add("spins_amount", _inventory.Amount(ItemType::FreeSpin));
}

void PlayerDimensions::AddMainProgress(Dimensions& values) const
{
    constexpr int Cents = 100;
    constexpr int SecondsPerMinute = 60;
    values.Add("total_level_id", _player.TotalLevelId.Get());
    values.Add("level_id", _player.LevelInPackId());
    values.Add("pack_id", _player.PackId());
    values.Add("infinity_min_id", _packs.LevelInfoToScore(_packs.InfinityModePackCount - 1, 0).TotalLevelId);
    values.Add("max_level_num", MaxLevelNumber(_levels));
    values.Add("media_source", _analytics.MediaSource.Get());
    values.Add("lang", _player.LocaleName.Get());
    values.Add("lvl_meta_version", _levelMetaVersion);
    values.Add("ad_inter_count", _analytics.InterstitialShownCount.Get());
    values.Add("ad_rw_count", _analytics.RewardedVideoFinishedCount.Get());
    values.Add("iap_count", _player.IAPTotalCount.Get());
    // Whole dollars, halves go up.
    values.Add("iap_sum", (_analytics.SpendTotalUsd + Cents / 2) / Cents);
    values.Add("last_login_day", _days.DayMissedCount());
    values.Add("total_days", _days.DayCountTotal());
    values.Add("total_sessions", _sessions.SessionCountTotal());
    values.Add("playtime", _playedLevels.PlaytimeTotal() / SecondsPerMinute);
    values.Add("first_lvl_playtime", ListDimension(_playedLevels.PlaytimesFirst()));
    values.Add("last_lvl_playtime", ListDimension(_playedLevels.PlaytimesLast()));
    values.Add("last_used_words", ListDimension(_playedLevels.LastUsedWords()));
    values.Add("lvl_per_session", _sessions.LevelCountPerSession());
    values.Add("ad_inter_ecpm", ListDimension(_advertisements.InterEcpm()));
    values.Add("ad_rw_ecpm", ListDimension(_advertisements.RewardEcpm()));
}
