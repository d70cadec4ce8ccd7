#pragma once

#include "app/migrations/Migrations.h"
#include "kit/application/AppVersion.h"

#include "base/objects/Object.h"

class AppAnalytics;
class PlayerSettings;

// Converts saved data from older versions of the game to the current format. It must run before anything reads them.
class MigrationsManager : public Object
{
public:
    MigrationsManager(
        Preferences& preferences, const PacksConfig& packs, const AquariumsMetaInfo& aquariums, const MyDtTime& time,
        PlayerSettings& player, AppAnalytics& analytics, Alarms* notifications);

    // Stops at a migration that fails. The next start continues with it.
    void UpdatePlayerSettings(AppVersion current = AppVersion(AppVersion::Current));

private:
    SavedGame _game;
    PlayerSettings& _player;
    AppAnalytics& _analytics;
};
