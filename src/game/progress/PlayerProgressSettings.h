#pragma once

#include "game/progress/PlayerProgressSnapshot.h"
#include "kit/player/Saved.h"
#include "kit/time/MyDtTime.h"

// The player's long-term statistics.
class PlayerProgressSettings : public BasePlayerSettings
{
public:
    PlayerProgressSettings(Preferences& preferences, const MyDtTime& time);

    Saved<int> WordsFound{this, PerLocale{"_ProgressWordsFound_"}};
    Saved<int> BonusWordsFound{this, PerLocale{"_ProgressBonusWordsFound_"}};
    // Stars of daily levels.
    Saved<int> RuvuvovodStarsCollected{this, PerLocale{"_ProgressRuvuvovodStarsCollected_"}};

    // The number of words in the current level, and the percentage of them that is not found yet.
    Saved<int> WordsCount{this, PerLocale{"_WordsCount_"}};
    Saved<int> UngessedWordsPercent{this, PerLocale{"_UnGuessedWordsPercent_"}};

    Saved<int> RatingScore{this, "_ProgressRatingScore"};
    Saved<int> RatingMonthScore{this, "_ProgressRatingMonthScore"};
    // Adds to the score of the month, which starts at 0 each month.
    void AddMonthRaiting(int value);

    // The days of this week on which the game was played, from Sunday 0 to Saturday 6.
    Saved<std::vector<int>> DaysInWeekPlayed{this, "_ProgressDaysInWeekPlayed"};
    // Notes that the game is played today.
    void UpdateDaysInWeekPlayed();

    PlayerProgressSnapshot GetSnapshot(bool isRatingParticipant, const std::string& region) const;
    // The days played only count if the snapshot was saved this week.
    void SetSnapshot(const PlayerProgressSnapshot& snapshot, DateTime savedAt);

    // The statistics as text, in the format of earlier versions.
    std::string StoreState() const;
    void RestoreState(std::string_view value);

private:
    DateTime CurrentMonth() const;
    void SetProgress(const OrderedMap<std::string, PlayerProgressLocaleState>& progress);

    const MyDtTime& _time;
    Saved<DateTime> _startWeekDate{this, "_ProgressStartWeekDate"};
    Saved<DateTime> _ratingMonth{this, "_ProgressRatingMonth"};
    // The scores of other months, so that this month's score is not lost while the clock is wrong.
    Saved<OrderedMap<std::string, int>> _ratingMonthScores{this, "_ProgressRatingMonthScores"};
};
