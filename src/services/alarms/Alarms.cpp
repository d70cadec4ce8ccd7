#include "services/alarms/Alarms.h"

#include "base/dates/DateText.h"
#include "base/log/Dbg.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"

namespace
{
constexpr double SecondsBetweenAlarmWrites = 1;

std::string ViewText(const Json& view, std::string_view name)
{
    const Json* text = view.Find(name);
    return text && text->IsText() ? text->AsText() : "";
}

// Fills in the texts that the layout asks for. Returns false if there is nothing to say.
bool LayOutAlarm(Alarm& alarm, const std::string& layout, const Json& view)
{
    alarm.Title = ViewText(view, "title");
    alarm.Message = ViewText(view, "message");
    if (layout == "notification_calendar_reset")
    {
        alarm.Title = ViewText(view, "dayTitle") + " " + view.At("dayNumber").NumberText();
        const std::string reset = Replace(ViewText(view, "resetDateString"), " ", "T");
        alarm.Expires = ParseIsoText(reset, DeviceTimeZone()).value().Ticks();
    }
    else if (layout == "notification_level_help")
    {
        std::vector<std::string> words;
        for (const Json& word : view.At("words").Items())
            words.push_back(ToUpper(word.AsText()));
        alarm.Message += "\n" + Join(words, ", ");
        return !words.empty();
    }
    return !alarm.Title.empty() || !alarm.Message.empty();
}
}

Alarms::Alarms(IReminderDesktop& desktop, const Clocks& clocks, AppLifeCycleController& lifeCycle)
    : _desktop(desktop),
      _clocks(clocks),
      _lifeCycle(lifeCycle)
{
    _lifeCycle.AddLifeCycleItem(*this);
    // Drops all reminders that are due, because the player has come back without them.
    Change([this](AlarmBook& book) { book.DropDue(_clocks.LocalTicks()); });
}

Alarms::~Alarms()
{
    _lifeCycle.RemoveLifeCycleItem(*this);
}

void Alarms::StartAlarm(
    const std::string& notificationId, const std::string& configuratorId, int slot, int interval,
    const std::string& viewDataJson)
{
    Alarm alarm{.Id = notificationId, .Slot = slot, .Due = _clocks.LocalTicks() + interval * TimeSpan::TicksPerSecond};
    const bool hasText = LayOutAlarm(alarm, configuratorId, Json::Parse(viewDataJson));
    _planned[slot] = hasText ? std::optional(alarm) : std::nullopt;
}

void Alarms::Hide()
{
    Change([](AlarmBook& book) { book.Shown.reset(); });
}

std::optional<std::string> Alarms::TakeClickedId(const Callback<std::string>& keep)
{
    std::string id;
    const bool isSaved = Change(
        [&](AlarmBook& book)
        {
            id = std::exchange(book.ClickedId, "");
            if (keep && !id.empty())
                keep(id);
        });
    return isSaved && !id.empty() ? std::optional(id) : std::nullopt;
}

void Alarms::SetAllowed(bool isAllowed)
{
    Change(
        [isAllowed](AlarmBook& book)
        {
            book.IsAllowed = isAllowed;
            if (!isAllowed)
                book.Shown.reset();
        });
}

void Alarms::CancelAllScheduledNotifications()
{
    _planned.clear();
    Change([](AlarmBook& book) { book = {.IsAllowed = book.IsAllowed}; });
}

void Alarms::Forget()
{
    _planned.clear();
    Change([](AlarmBook& book) { book = {}; });
    _isOver = true;
}

void Alarms::LateTick()
{
    if (_clocks.RealTime() - _lastWrite >= SecondsBetweenAlarmWrites)
        WritePlanned();
}

void Alarms::WritePlanned()
{
    if (_planned.empty() || _isOver)
        return;
    _lastWrite = _clocks.RealTime();
    const auto planned = std::exchange(_planned, {});
    Change(
        [&](AlarmBook& book)
        {
            for (const auto& [slot, alarm] : planned)
                book.Put(slot, alarm);
        });
}

bool Alarms::Change(const std::function<void(AlarmBook&)>& change)
{
    try
    {
        _desktop.Store().Change(change);
        return true;
    }
    catch (const std::filesystem::filesystem_error& error)
    {
        Dbg::LogWarning("[Notifications]", std::string(error.what()));
        return false;
    }
}
