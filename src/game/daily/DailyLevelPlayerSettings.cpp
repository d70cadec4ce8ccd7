#include "game/daily/DailyLevelPlayerSettings.h"

CalendarMonthInfo DailyLevelPlayerSettings::GetMonthInfo(int year, int month)
{
    return MonthInfo(year, month);
}

void DailyLevelPlayerSettings::SetMonthInfo(int year, int month, const CalendarMonthInfo& monthInfo)
{
    MonthInfo(year, month) = monthInfo;
}

Saved<CalendarMonthInfo> DailyLevelPlayerSettings::MonthInfo(int year, int month)
{
    return {this, PerLocale{"_DailyLevelMonthInfo" + std::to_string(year) + "-" + std::to_string(month)}};
}

bool DailyLevelPlayerSettings::IsDailyLevelAvailable(DateTime date)
{
    const CalendarMonthInfo month = GetMonthInfo(date.Year(), date.Month());
    return month.IsLevelNotPlayed(date.Day()) || month.IsLevelAvailable(date.Day());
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
    const auto found = _levelIds.find({CurrentLocale(), date.Date().Ticks()});
    return found == _levelIds.end() ? "" : found->second;
}

void DailyLevelPlayerSettings::SetLevelId(DateTime date, const std::string& levelId)
{
    _levelIds[{CurrentLocale(), date.Date().Ticks()}] = levelId;
}

std::vector<std::string> DailyLevelPlayerSettings::GetLastDailyLevelIds() const
{
    return _lastDailyLevelIds;
}

void DailyLevelPlayerSettings::AddLastDailyLevelIds(const std::string& levelId)
{
    constexpr size_t MaxCount = 20;
    std::vector<std::string> ids = _lastDailyLevelIds;
    ids.push_back(levelId);
    if (ids.size() > MaxCount)
        ids.erase(ids.begin(), ids.end() - MaxCount);
    _lastDailyLevelIds = ids;
}
