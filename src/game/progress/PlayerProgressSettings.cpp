#include "game/progress/PlayerProgressSettings.h"

#include "base/dates/DateTimeExtension.h"
#include "game/progress/LeaderboardHelper.h"
#include "kit/texts/languages/LocaleNames.h"

#include <algorithm>

namespace
{
struct PlayerProgressState
{
    OrderedMap<std::string, PlayerProgressLocaleState> States;
    std::vector<int> DaysPlayed;
    int RatingScore = 0;

    void Fields(Archive& a)
    {
        a("States", States);
        a("DaysPlayed", DaysPlayed);
        a("RatingScore", RatingScore);
    }
};

// The result is the same in every time zone.
DateTime WeekOf(DateTime date)
{
    return DateTimeExtension::CropToWeek(date).WithKind(DateKind::None);
}
}

PlayerProgressSettings::PlayerProgressSettings(Preferences& preferences, const MyDtTime& time)
    : BasePlayerSettings(preferences),
      _time(time)
{
    UpdateDaysInWeekPlayed();
}

// While the clock has lost the date, the last known month goes on.
DateTime PlayerProgressSettings::CurrentMonth() const
{
    if (!_time.IsSet())
        return _ratingMonth;
    const DateTime today = _time.UtcNow().Date();
    return today.AddDays(1 - today.Day());
}

void PlayerProgressSettings::AddMonthRaiting(int value)
{
    const DateTime month = CurrentMonth();
    if (_ratingMonth.Get() != month)
    {
        OrderedMap<std::string, int> scores = _ratingMonthScores;
        scores.Set(FormatValue(_ratingMonth.Get(), "yyyy-MM"), RatingMonthScore);
        const int* score = scores.Find(FormatValue(month, "yyyy-MM"));
        RatingMonthScore = score ? *score : 0;
        _ratingMonthScores = scores;
        _ratingMonth = month;
    }
    RatingMonthScore += value;
}

void PlayerProgressSettings::UpdateDaysInWeekPlayed()
{
    if (const DateTime week = WeekOf(_time.Now()); _startWeekDate.Get() != week && _time.IsSet())
    {
        _startWeekDate = week;
        DaysInWeekPlayed = {};
    }
    std::vector<int> days = DaysInWeekPlayed;
    const int today = int(_time.Now().DayOfWeek());
    if (std::ranges::find(days, today) != days.end())
        return;
    days.push_back(today);
    DaysInWeekPlayed = days;
}

PlayerProgressSnapshot PlayerProgressSettings::GetSnapshot(bool isRatingParticipant, const std::string& region) const
{
    PlayerProgressSnapshot snapshot;
    snapshot.DaysPlayed = DaysInWeekPlayed;
    for (const std::string_view locale : LocaleNames)
    {
        if (WordsFound.In(locale).IsStored())
            snapshot.Progress.Add(
                std::string(locale),
                {WordsFound.In(locale), BonusWordsFound.In(locale), RuvuvovodStarsCollected.In(locale)});
    }
    // The points of an earlier month must not appear in this month's leaderboard.
    const bool isMonthOver = _ratingMonth.IsStored() && _ratingMonth.Get() != CurrentMonth();
    snapshot.Raiting = {
        isRatingParticipant, RatingScore, isMonthOver ? 0 : RatingMonthScore.Get(), region,
        LeaderboardHelper::GetMonthIntervalName(_time)};
    return snapshot;
}

void PlayerProgressSettings::SetSnapshot(const PlayerProgressSnapshot& snapshot, DateTime savedAt)
{
    SetProgress(snapshot.Progress);
    DaysInWeekPlayed = snapshot.DaysPlayed;
    _startWeekDate = WeekOf(savedAt);
    UpdateDaysInWeekPlayed();
    RatingScore = snapshot.Raiting.RatingScore;
    if (snapshot.Raiting.MonthCollection != LeaderboardHelper::GetMonthIntervalName(_time))
        return;
    RatingMonthScore = snapshot.Raiting.RatingMonthScore;
    _ratingMonth = CurrentMonth();
}

std::string PlayerProgressSettings::StoreState() const
{
    return WriteRecord(PlayerProgressState{GetSnapshot(false, "").Progress, DaysInWeekPlayed, RatingScore});
}

void PlayerProgressSettings::RestoreState(std::string_view value)
{
    const auto state = ReadRecord<PlayerProgressState>(value);
    SetProgress(state.States);
    DaysInWeekPlayed = state.DaysPlayed;
    RatingScore = state.RatingScore;
}

void PlayerProgressSettings::SetProgress(const OrderedMap<std::string, PlayerProgressLocaleState>& progress)
{
    for (const auto& [locale, state] : progress)
    {
        if (std::ranges::find(LocaleNames, locale) == LocaleNames.end())
            continue;
        WordsFound.In(locale) = state.WordsFound;
        BonusWordsFound.In(locale) = state.BonusWordsFound;
        RuvuvovodStarsCollected.In(locale) = state.StarsCollected;
    }
}
