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

void DailyLevelConfig::Check() const
{
    RefuseIf(
        StarsByFishes.empty() || StarsByFishes.size() > DailyLevelConstants::MaxLevelStarsCount,
        "a level has 1 to 3 stars");
    RefuseIf(
        StarsByFishes.front() < 1 ||
            std::ranges::adjacent_find(StarsByFishes, std::greater_equal()) != StarsByFishes.end(),
        "a star does not need more fish than the one before");
    RefuseIf(MinCountFishes < 0 || StartFishesCount < 0 || LevelPrice < 0, "a number is below 0");
}
