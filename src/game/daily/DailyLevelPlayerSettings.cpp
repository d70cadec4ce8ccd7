#include "game/daily/DailyLevelPlayerSettings.h"

#include "base/dates/DateText.h"
#include "base/dates/TimeZone.h"
#include "base/text/Format.h"
#include "base/text/Numbers.h"
#include "game/daily/DailyLevelConfig.h"
#include "kit/texts/languages/LocaleNames.h"
#include "kit/time/MyDtTime.h"

namespace
{
constexpr size_t LastDailyLevelIdsCount = 20;

std::vector<std::string> Newest(const std::vector<std::string>& ids, size_t count)
{
    return {ids.end() - std::ptrdiff_t(std::min(count, ids.size())), ids.end()};
}
const std::string MonthInfoKey = "_DailyLevelMonthInfo";

std::string MonthPart(int year, int month)
{
    return Format("{0}-{1}", year, month);
}

bool IsMonthPart(const std::string& part)
{
    const int year = TryParseInt(part.substr(0, part.find('-'))).value_or(0);
    for (int month = 1; month <= 12; ++month)
        if (part == MonthPart(year, month))
            return true;
    return false;
}
}

// Corrects what is out of range, because the month may have come from the cloud.
CalendarMonthInfo DailyLevelPlayerSettings::GetMonthInfo(int year, int month)
{
    CalendarMonthInfo info = MonthInfo(year, month);
    info.DailyLevelRewardInfos.resize(DailyLevelConstants::StarTargetsCount);
    for (auto& [day, status] : info.DailyLevelsStatus)
        status.Stars = std::clamp(status.Stars, 0, DailyLevelConstants::MaxLevelStarsCount);
    return info;
}

void DailyLevelPlayerSettings::SetMonthInfo(int year, int month, const CalendarMonthInfo& monthInfo)
{
    MonthInfo(year, month) = monthInfo;
}

Saved<CalendarMonthInfo> DailyLevelPlayerSettings::MonthInfo(int year, int month)
{
    return {this, PerLocale{MonthInfoKey + MonthPart(year, month)}};
}

bool DailyLevelPlayerSettings::IsDailyLevelAvailable(DateTime date)
{
    const CalendarMonthInfo month = GetMonthInfo(date.Year(), date.Month());
    return month.IsLevelNotPlayed(date.Day()) || month.IsLevelAvailable(date.Day());
}

// A record that is missing or cannot be read has the default date.
std::optional<StartedDailyLevelData> DailyLevelPlayerSettings::GetStartedLevelData() const
{
    StartedDailyLevelData data = StartedLevelData;
    return data.DateTime == DateTime() ? std::nullopt : std::optional(std::move(data));
}

std::optional<StartedDailyLevelData> DailyLevelPlayerSettings::GetStartedLevelDataByDateTime(DateTime date) const
{
    if (!StartedLevelData.IsStored())
        return {};
    StartedDailyLevelData data = StartedLevelData;
    return data.DateTime == date.Date() ? std::optional(std::move(data)) : std::nullopt;
}

std::string DailyLevelPlayerSettings::GetLevelId(DateTime date) const
{
    const auto found = _metas.find(KeyOf(date));
    return found == _metas.end() ? "" : found->second.LevelId;
}

void DailyLevelPlayerSettings::SetLevelId(DateTime date, const std::string& levelId)
{
    _metas[KeyOf(date)].LevelId = levelId;
}

DailyLevelMeta DailyLevelPlayerSettings::GetDailyLevelsMeta(DateTime date, const DailyLevelConfig& config)
{
    DailyLevelMeta& meta = _metas[KeyOf(date)];
    if (meta.DailyLevelConfigInfo.StarsCount() == 0)
        meta.DailyLevelConfigInfo = {config.MinCountFishes, config.StartFishesCount, config.StarsByFishes};
    return meta;
}

std::optional<CompletedDailyLevelData> DailyLevelPlayerSettings::GetLastCompletedDailyLevel() const
{
    CompletedDailyLevelData data = LastCompletedDailyLevel;
    data.StarsAfter = std::clamp(data.StarsAfter, 0, DailyLevelConstants::MaxLevelStarsCount);
    data.StarsBefore = std::clamp(data.StarsBefore, 0, data.StarsAfter);
    return data.DateTime == DateTime() ? std::nullopt : std::optional(data);
}

std::optional<DateTime> DailyLevelPlayerSettings::GetLastCompletedDailyLevelDate() const
{
    return ParseIsoText(_lastCompletedDate.Get(), DeviceTimeZone());
}

void DailyLevelPlayerSettings::SetLastCompletedDailyLevelDate(DateTime date)
{
    _lastCompletedDate = FormatValue(date, "yyyy-MM-dd");
}

DateTime DailyLevelPlayerSettings::GetLastDateTime(DateTime now) const
{
    return ParseIsoText(LastMonth.Get() + "-01", DeviceTimeZone()).value_or(now.Date());
}

void DailyLevelPlayerSettings::SetLastDateTime(DateTime date)
{
    LastMonth = FormatValue(date, "yyyy-MM");
}

void DailyLevelPlayerSettings::ValidateSavedData(DateTime now)
{
    // A date before the calendar's first month means that the device has lost its clock, not that the player has set it
    // back. Then everything is kept.
    if (now < DailyLevelConstants::MinDateTime())
        return;
    if (now.Date() < GetLastDateTime(now))
        SetLastDateTime(now);
    if (const auto started = GetStartedLevelData(); started && now < started->DateTime)
        StartedLevelData.Delete();
    if (const auto completed = GetLastCompletedDailyLevel(); completed && now < completed->DateTime)
        LastCompletedDailyLevel.Delete();
}

DailyLevelSnapshot DailyLevelPlayerSettings::GetSnapshot() const
{
    if (!_time)
        throw InvalidState("a snapshot of the calendar needs a clock");
    const DateTime now = _time->Now();
    const DateTime first = DailyLevelConstants::MinDateTime();
    DailyLevelSnapshot snapshot;
    for (const std::string_view name : LocaleNames)
    {
        const std::string locale(name);
        snapshot.Passed.Set(locale, PassedLevels.In(locale));
        for (DateTime month(first.Year(), first.Month(), 1); month <= now; month = month.AddMonths(1))
        {
            const std::string part = MonthPart(month.Year(), month.Month());
            if (const std::string text = _preferences.GetString(MonthInfoKey + part + locale); !text.empty())
                snapshot.MonthInfo[locale].Set(part, text);
        }
    }
    return snapshot;
}

void DailyLevelPlayerSettings::DeleteCalendars()
{
    for (const auto& [locale, months] : GetSnapshot().MonthInfo)
        for (const auto& [part, text] : months)
            _preferences.DeleteKey(MonthInfoKey + part + locale);
    for (const std::string_view locale : LocaleNames)
    {
        StartedLevelData.In(locale).Delete();
        LastCompletedDailyLevel.In(locale).Delete();
        _lastDailyLevelIds.In(locale).Delete();
    }
}

void DailyLevelPlayerSettings::SetSnapshot(const DailyLevelSnapshot& snapshot)
{
    ResetCachedData();
    for (const std::string_view name : LocaleNames)
    {
        const std::string locale(name);
        if (const int* count = snapshot.Passed.Find(locale))
            PassedLevels.In(locale) = *count;
        if (const auto* months = snapshot.MonthInfo.Find(locale))
            for (const auto& [part, text] : *months)
                if (IsMonthPart(part))
                    _preferences.SetString(MonthInfoKey + part + locale, text);
    }
}

std::vector<std::string> DailyLevelPlayerSettings::GetLastDailyLevelIds() const
{
    return Newest(_lastDailyLevelIds, LastDailyLevelIdsCount - (_localeOfLastAdded == CurrentLocale() ? 0 : 1));
}

void DailyLevelPlayerSettings::AddLastDailyLevelIds(const std::string& levelId)
{
    std::vector<std::string> ids = _lastDailyLevelIds;
    ids.push_back(levelId);
    _lastDailyLevelIds = Newest(ids, LastDailyLevelIdsCount);
    _localeOfLastAdded = CurrentLocale();
}
