#pragma once

#include "game/daily/chests/RuvuvovodConfig.h"
#include "game/daily/DailyLevelConfig.h"
#include "game/daily/WhirpoolCollectionRemoteConfig.h"

// The documents of the daily levels, for whoever needs them all.
struct RuvuvovodBaseConfig : Object
{
    RuvuvovodBaseConfig(
        RuvuvovodRemoteConfig& chests, RuvuvovodDailyLevelRemoteConfig& level,
        WhirpoolCollectionRemoteConfig& collections)
        : RuvuvovodConfig(chests),
          DailyLevelConfig(level),
          CollectionsConfig(collections)
    {
    }

    RuvuvovodRemoteConfig& RuvuvovodConfig;
    RuvuvovodDailyLevelRemoteConfig& DailyLevelConfig;
    WhirpoolCollectionRemoteConfig& CollectionsConfig;
};
