#pragma once

#include "base/enums/Enum.h"
#include "base/objects/Object.h"
#include "game/analytics/GameInputData.h"

#include <optional>
#include <string>
#include <vector>

class AppAnalytics;
class Clocks;

// Where a press on the wheel has landed: on a letter, between two of them, or beside the ring.
ENUM(CombineCharacterTapType, Correct, DeadZone, MissClick)
ENUM(CorrectWordAnalyticsType, Correct, Bonus)
// LowLetter is a word that is too short to count as one.
ENUM(WrongWordAnalyticsType, Wrong, LowLetter)

// Measures how well the player's finger gets along with the wheel, level by level.
class CombineCharacterTracker : public Object
{
public:
    CombineCharacterTracker(AppAnalytics& analytics, const Clocks& clocks) : _analytics(analytics), _clocks(clocks) {}

    // Call it when a level starts.
    void ResetData();
    void CacheWords(std::vector<std::string> words) { _words = std::move(words); }
    void CachePatternSize(int count) { _data.PatternSize = count; }

    void CacheAreaTap(CombineCharacterTapType type);
    void CacheCorrectWord(CorrectWordAnalyticsType type);
    void CacheWrongWord(WrongWordAnalyticsType type);
    // Counts the word when one letter too many or too few makes it one of the level's.
    void CacheIncorrectLetterWord(const std::string& word);

    const GameInputData& Data() const { return _data; }
    // Reports the data. Call it when the level is complete.
    void TrackData();

private:
    // Updates an average with one sample at a time.
    struct Mean
    {
        int Count = 0;
        void Add(float& mean, float sample);
    };

    void EndStreak();
    float SecondsSince(const std::optional<double>& start) const;

    AppAnalytics& _analytics;
    const Clocks& _clocks;
    GameInputData _data;
    std::vector<std::string> _words;
    int _currentCorrectSelectStreak = 0;
    bool _isFirstTap = true;
    // In game time: the first press for the current word, and the last press on a letter.
    std::optional<double> _wordStart;
    std::optional<double> _swipeStart;
    Mean _selectedWords;
    Mean _correctSwipes;
    Mean _wrongSwipes;
};
