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

    // The words of the running level, and how many per cent of them are not found yet.
    Saved<int> WordsCount{this, PerLocale{"_WordsCount_"}};
    Saved<int> UngessedWordsPercent{this, PerLocale{"_UnGuessedWordsPercent_"}};

    Saved<int> RatingScore{this, "_ProgressRatingScore"};
    Saved<int> RatingMonthScore{this, "_ProgressRatingMonthScore"};
    // Adds to the score of the month; the first call in a month begins at 0.
    void AddMonthRaiting(int value);

    // The days of this week on which the game was played, from Sunday 0 to Saturday 6.
    Saved<std::vector<int>> DaysInWeekPlayed{this, "_ProgressDaysInWeekPlayed"};
    // Notes that the game is played today.
    void UpdateDaysInWeekPlayed();

    PlayerProgressSnapshot GetSnapshot(bool isRatingParticipant, const std::string& region) const;
    // The days of another week than that in which it was saved do not count.
    void SetSnapshot(const PlayerProgressSnapshot& snapshot, DateTime savedAt);

    // The form in which older versions of the game handed the statistics over.
    std::string StoreState() const;
    void RestoreState(std::string_view value);

private:
    DateTime PresentMonth() const;
    void SetProgress(const OrderedMap<std::string, PlayerProgressLocaleState>& progress);

    const MyDtTime& _time;
    Saved<DateTime> _startWeekDate{this, "_ProgressStartWeekDate"};
    Saved<DateTime> _ratingMonth{this, "_ProgressRatingMonth"};
    // The scores of other months. This one's comes back when the clock was wrong for a while.
    Saved<OrderedMap<std::string, int>> _ratingMonthScores{this, "_ProgressRatingMonthScores"};
};
