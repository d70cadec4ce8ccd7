#include "app/journeys/JourneyAnalytics.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyFunctions.h"
#include "game/analytics/RecordedReports.h"
#include "services/analytics/LocalAnalyticsBackend.h"

void JourneyAnalytics::Reset(const Json& options)
{
    const Json* broken = options.Find("broken");
    _isBroken = broken && broken->AsText() == "analytics";
}

void JourneyAnalytics::BeforeStart(App& app)
{
    app.Services().Bind<RecordedReports>().Eager();
}

void JourneyAnalytics::AfterStart(App& app)
{
    app.Services().Get<LocalAnalyticsBackend>().IsBroken = _isBroken;
}

void JourneyAnalytics::AddJourneyFunctions(JourneyFunctions& functions)
{
    // How often an event was reported in this run of the game.
    functions.Add("reported", [](RecordedReports& recorded, std::string name) { return recorded.Count(name); });
    // Returns the parameters of all events with this name, oldest first. Without a name, returns the names of all
    // events.
    functions.Add(
        "reports",
        [](RecordedReports& recorded, std::optional<std::string> name)
        {
            Json list = Json::Array();
            if (name)
                for (const AnalyticsEvent& event : recorded.Events(*name))
                    list.Add(event.Parameters);
            else
                for (const AnalyticsEvent& event : recorded.Events())
                    list.Add(event.Name);
            return list;
        });
    // The last value of a property of the player, the sum of a counter, or nil.
    functions.Add(
        "property",
        [](RecordedReports& recorded, std::string name)
        {
            const Json* value = recorded.Properties().Find(name);
            return value ? *value : Json();
        });
}
