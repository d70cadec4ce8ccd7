#include "game/play/wheel/zones/CombineCharacterTracker.h"

#include "base/text/Letters.h"
#include "engine/frame/Clocks.h"
#include "game/analytics/AppAnalytics.h"

#include <algorithm>

void CombineCharacterTracker::Mean::Add(float& mean, float sample)
{
    mean = (mean * float(Count) + sample) / float(Count + 1);
    ++Count;
}

void CombineCharacterTracker::ResetData()
{
    _data = {};
    _currentCorrectSelectStreak = 0;
    _isFirstTap = true;
    _wordStart.reset();
    _swipeStart.reset();
    _selectedWords = _correctSwipes = _wrongSwipes = {};
}

void CombineCharacterTracker::CacheAreaTap(CombineCharacterTapType type)
{
    switch (type)
    {
    case CombineCharacterTapType::Correct:
        ++_data.CorrectAreaTapCount;
        _swipeStart = _clocks.Time();
        break;
    case CombineCharacterTapType::DeadZone:
        ++_data.DeadZoneAreaTapCount;
        break;
    case CombineCharacterTapType::MissClick:
        ++_data.MissClickOtherAreaTapCount;
        break;
    }
    if (std::exchange(_isFirstTap, false))
        _wordStart = _clocks.Time();
}

void CombineCharacterTracker::CacheCorrectWord(CorrectWordAnalyticsType type)
{
    ++(type == CorrectWordAnalyticsType::Bonus ? _data.BonusWordsCount : _data.CorrectWordsCount);
    ++_currentCorrectSelectStreak;
    _correctSwipes.Add(_data.CorrectSwipeAverageTime, SecondsSince(_swipeStart));
    _selectedWords.Add(_data.SelectWordAverageTime, SecondsSince(_wordStart));
    _swipeStart.reset();
    _wordStart.reset();
    _isFirstTap = true;
}

void CombineCharacterTracker::CacheWrongWord(WrongWordAnalyticsType type)
{
    if (type == WrongWordAnalyticsType::LowLetter)
        ++_data.LowLetterWordsCount;
    else
    {
        ++_data.WrongWordsCount;
        _wrongSwipes.Add(_data.WrongSwipeAverageTime, SecondsSince(_swipeStart));
    }
    EndStreak();
    _swipeStart.reset();
}

void CombineCharacterTracker::CacheIncorrectLetterWord(const std::string& word)
{
    if (std::any_of(_words.begin(), _words.end(), [&](const auto& target) { return HasIncorrectChar(target, word); }))
        ++_data.IncorrectLetterSelectCount;
}

void CombineCharacterTracker::TrackData()
{
    EndStreak();
    const int taps = _data.CorrectAreaTapCount + _data.DeadZoneAreaTapCount + _data.MissClickOtherAreaTapCount;
    _data.CorrectChoiceFactor = taps == 0 ? 0 : float(_data.CorrectWordsCount + _data.BonusWordsCount) / float(taps);
    _analytics.TrackGameInput(_data);
}

void CombineCharacterTracker::EndStreak()
{
    _data.CorrectSelectStreak = std::max(_data.CorrectSelectStreak, std::exchange(_currentCorrectSelectStreak, 0));
}

float CombineCharacterTracker::SecondsSince(const std::optional<double>& start) const
{
    return start ? float(_clocks.Time() - *start) : 0;
}
