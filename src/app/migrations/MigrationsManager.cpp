#include "app/migrations/MigrationsManager.h"

#include "base/log/ExceptionLog.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/player/PlayerSettings.h"
#include "services/alarms/Alarms.h"

namespace
{
struct Step
{
    const char* Version;
    void (*Migrate)(SavedGame& game);
};

// AppVersion reads 2.5 as 2.50, which is later than 2.11.01, so the steps from 2.11.01 to 2.26 never run. Keep it that
// way, because the saved data of existing players depend on it.
constexpr Step Steps[] = {
    {"2.5", &Migration_2_5},        {"2.6", &Migration_2_6},         {"2.7", &Migration_2_7},
    {"2.11.01", &Migration_2_11_1}, {"2.12", &Migration_2_12},       {"2.14", &Migration_2_14},
    {"2.15.01", &Migration_2_15_1}, {"2.16.24", &Migration_2_16_24}, {"2.18", &Migration_2_18},
    {"2.19", &Migration_2_19},      {"2.24", &Migration_2_24},       {"2.26", &Migration_2_26},
    {"3.0", &Migration_3_0},        {"3.1.9", &Migration_3_1_9},     {"4.06", &Migration_4_6},
    {"4.08", &Migration_4_8},       {"5.02", &Migration_5_2},        {"5.06", &Migration_5_6},
    {"5.09", &Migration_5_9},       {"5.10", &Migration_5_10},       {"5.18", &Migration_5_18},
    {"5.25", &Migration_5_25},
};
}

MigrationsManager::MigrationsManager(
    Preferences& preferences, const PacksConfig& packs, const AquariumsMetaInfo& aquariums, const MyDtTime& time,
    PlayerSettings& player, AppAnalytics& analytics, Alarms* notifications)
    : _game{preferences, packs, aquariums, time, notifications},
      _player(player),
      _analytics(analytics)
{
}

void MigrationsManager::UpdatePlayerSettings(AppVersion current)
{
    const AppVersion stored(_player.ApplicationVersion);
    if (stored == current)
        return;
    for (const Step& step : Steps)
    {
        const AppVersion version(step.Version);
        if (AppVersion(_player.ApplicationVersion) >= version)
            continue;
        if (!Guarded("migration to " + std::string(step.Version), [&] { step.Migrate(_game); }))
            return;
        _player.ApplicationVersion = version.Value;
    }
    _player.ApplicationVersion = current.Value;
    _analytics.TrackMigrateVersionEvent(stored.Value, current.Value);
}
