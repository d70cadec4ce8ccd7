#include "app/journeys/PlayedAnalytics.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyWords.h"
#include "game/analytics/RecordedReports.h"
#include "services/analytics/LocalAnalyticsBackend.h"

void PlayedAnalytics::Reset(const Json& options)
{
    const Json* broken = options.Find("broken");
    _isBroken = broken && broken->AsText() == "analytics";
}

void PlayedAnalytics::BeforeStart(App& app)
{
    app.Services().Bind<RecordedReports>().Eager();
}

void PlayedAnalytics::AfterStart(App& app)
{
    app.Services().Get<LocalAnalyticsBackend>().IsBroken = _isBroken;
}

void PlayedAnalytics::AddWords(JourneyWords& words)
{
    // How often an event was reported in this run of the game.
    words.Add("reported", [](RecordedReports& heard, std::string name) { return heard.Count(name); });
    // Returns the parameters of all events with this name, oldest first. Without a name, returns the names of all
    // events.
    words.Add(
        "reports",
        [](RecordedReports& heard, std::optional<std::string> name)
        {
            Json list = Json::Array();
            if (name)
                for (const AnalyticsEvent& event : heard.Events(*name))
                    list.Add(event.Parameters);
            else
                for (const AnalyticsEvent& event : heard.Events())
                    list.Add(event.Name);
            return list;
        });
    // The last value of a property of the player, the sum of a counter, or nil.
    words.Add(
        "property",
        [](RecordedReports& heard, std::string name)
        {
            const Json* value = heard.Properties().Find(name);
            return value ? *value : Json();
        });
}
