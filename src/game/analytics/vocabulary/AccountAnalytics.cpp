#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "game/analytics/AnalyticsValue.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"

void AppAnalytics::TrackEventProgressRestored()
{
    Guard(
        [&]
        {
            const TimeSpan sinceInstall = Services().Get<MyDtTime>().Now() - Player().InstallDateTime();
            TrackEvent("progress_restored", "type", sinceInstall.TotalDays() < 1 ? "new" : "old");
        });
}

void AppAnalytics::TrackGooglePlayAuthEvent(bool result)
{
    TrackEvent("google_play_auth", {{"result", result}});
}
