#pragma once

#include "game/tournament/TournamentPlayerSettings.h"
#include "game/tournament/week/RealtimeDatabaseConsts.h"
#include "game/tournament/week/RealtimeDatabaseProvider.h"
#include "kit/time/MyDtTime.h"

class AppAnalytics;
class IAttribution;
class IUserProfileProvider;

// What the parts of a tournament connection need of the game. It outlives them all.
struct TournamentServices : Object
{
    TournamentServices(
        RealtimeDatabaseProvider& realtime, RealtimeDatabaseConsts& paths, TournamentPlayerSettings& saved,
        TournamentPrizeRemoteConfig& prizes, IUserProfileProvider& profile, IAttribution& attribution,
        AppAnalytics& analytics, const MyDtTime& time)
        : Realtime(realtime),
          Paths(paths),
          Saved(saved),
          Prizes(prizes),
          Profile(profile),
          Attribution(attribution),
          Analytics(analytics),
          Time(time)
    {
    }

    RealtimeDatabaseProvider& Realtime;
    RealtimeDatabaseConsts& Paths;
    TournamentPlayerSettings& Saved;
    TournamentPrizeRemoteConfig& Prizes;
    IUserProfileProvider& Profile;
    IAttribution& Attribution;
    AppAnalytics& Analytics;
    const MyDtTime& Time;
    // A server in test mode moves the tournament's clock.
    int64_t TestDateOffsetSec = 0;

    // Only once the server is connected.
    CloudTree& Database() const { return *Realtime.Database(); }
    DateTime GetDateUtcNow() const { return Time.UtcNow() + TimeSpan::FromSeconds(double(TestDateOffsetSec)); }
};
