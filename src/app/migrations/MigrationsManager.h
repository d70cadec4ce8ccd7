#pragma once

#include "app/migrations/Migrations.h"
#include "kit/application/AppVersion.h"

#include "base/objects/Object.h"

class AppAnalytics;
class PlayerSettings;

// Brings the saved data of an older version of the game into today's form. It must run before anybody reads them.
class MigrationsManager : public Object
{
public:
    MigrationsManager(
        Preferences& preferences, const PacksConfig& packs, const AquariumsMetaInfo& aquariums, const MyDtTime& time,
        PlayerSettings& player, AppAnalytics& analytics, Alarms* notifications);

    // A migration that fails ends the walk; the next start goes on with it.
    void UpdatePlayerSettings(AppVersion current = AppVersion(AppVersion::Current));

private:
    SavedGame _game;
    PlayerSettings& _player;
    AppAnalytics& _analytics;
};
