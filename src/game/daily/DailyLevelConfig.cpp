#include "game/daily/DailyLevelConfig.h"

#include "base/log/Dbg.h"
#include "game/daily/CalendarMonthInfo.h"

LetterOpeningMode LetterOpeningAdapter::Convert(const std::string& mode)
{
    using enum LetterOpeningMode;
    for (const LetterOpeningMode known : {NoLetter, FirstLetter, RandomLetter})
        if (mode == EnumName(known))
            return known;
    if (mode.empty())
        Dbg::LogFormat(LogLevel::Warning, "Input mode is empty string. Return {0}", EnumName(NoLetter));
    else
        Dbg::LogFormat(LogLevel::Warning, "Map doesn't contain key {0}. Return {1}", mode, EnumName(NoLetter));
    return NoLetter;
}

bool DailyLevelConfig::IsUsable() const
{
    return !StarsByFishes.empty() && StarsByFishes.size() <= DailyLevelConstants::MaxLevelStarsCount &&
           StarsByFishes.front() > 0 &&
           std::adjacent_find(StarsByFishes.begin(), StarsByFishes.end(), std::greater_equal()) == StarsByFishes.end();
}

void RuvuvovodDailyLevelRemoteConfig::OnParseComplete()
{
    if (!GetConfigData().IsUsable())
        Dbg::LogWarning("[DailyLevel]", Name(), "has no usable stars; the built-in document counts");
}
