#include "app/journeys/JourneyReminders.h"

#include "base/dates/TimeZone.h"
#include "engine/app/App.h"
#include "engine/frame/Wait.h"
#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/notifications/NotificationIntervalType.h"

namespace
{
Json DescribeAlarms(const std::vector<Alarm>& alarms)
{
    Json list = Json::Array();
    for (const Alarm& alarm : alarms)
    {
        const DateTime due = DateTime::FromTicks(alarm.Due + TimeSpan::TicksPerMinute / 2);
        Json entry = Json::Object();
        entry.Set("id", alarm.Id);
        entry.Set("slot", EnumName(NotificationIntervalType(alarm.Slot)));
        entry.Set("due", FormatValue(due, "yyyy-MM-ddTHH:mm"));
        entry.Set("title", alarm.Title);
        entry.Set("message", alarm.Message);
        list.Add(entry);
    }
    return list;
}
}

void JourneyReminders::Reset(const Json& options)
{
    const Json* answer = options.Find("permission");
    const Json* broken = options.Find("broken");
    _answer = answer ? answer->AsText() : "given";
    _isBroken = broken && broken->AsText() == "permission";
    _answerTime = 0;
}

void JourneyReminders::BeforeStart(App& app)
{
    auto* player = app.Services().TryGet<JourneyPlayer>();
    _store.emplace(player ? player->DataFolder() : _ownFolder.emplace().Path());
    if (player)
        player->KeepInMoments(AlarmStore::FileName);
    app.Services().BindInstance<JourneyReminders, IReminderDesktop>(*this);
    if (_answer != "hand")
        app.Services().BindInstance<JourneyReminders, INotificationPermission>(*this);
}

Task<bool> JourneyReminders::Answer(bool isGiven, double seconds, bool isBroken)
{
    co_await Wait::NextFrame();
    if (seconds > 0)
        co_await Wait::RealSeconds(seconds);
    if (isBroken)
        throw std::runtime_error("the system cannot ask the player");
    co_return isGiven;
}

const AlarmStore& JourneyReminders::FlushStore(JourneyPlayer& player) const
{
    if (player.IsRunning())
        player.Services().Get<Alarms>().WritePlanned();
    return _store.value();
}

void JourneyReminders::AddJourneyFunctions(JourneyFunctions& functions)
{
    // How many seconds the player takes to answer the question.
    functions.Add("permissionTime", [this](double seconds) { _answerTime = seconds; });
    functions.Add(
        "reminders", [this](JourneyPlayer& player) { return DescribeAlarms(FlushStore(player).Read().Pending); });
    // Shows the reminder that is due, as the desktop would, and returns the notification that is visible now.
    functions.Add(
        "notifications",
        [this](JourneyPlayer& player)
        {
            const DateTime now = DateTime::FromTicks(player.DeviceDate(), DateKind::Utc).ToLocal(DeviceTimeZone());
            const AlarmBook book = FlushStore(player).Change([&](AlarmBook& due) { due.ShowDue(now.Ticks()); });
            return DescribeAlarms(book.Shown ? std::vector{*book.Shown} : std::vector<Alarm>());
        });
    functions.Add(
        "clickNotification",
        [this](JourneyPlayer& player, std::string id)
        {
            FlushStore(player).Change(
                [&](AlarmBook& book)
                {
                    if (!book.Click(id))
                        throw MissingKey("no notification " + id + " is shown");
                });
            if (!player.IsRunning())
                return player.Restart();
            player.SetPaused(true);
            player.SetPaused(false);
        });
}
