#include "game/events/trading/CustomEventPlayerSettings.h"

#include "kit/texts/languages/LocaleNames.h"

CustomEventType CustomEventPlayerSettings::CurrentCustomEvent() const
{
    const std::string name = _currentEvent;
    for (int season = 0; season <= int(CustomEventType::HolidayOfMiracles); ++season)
        if (EnumName(CustomEventType(season)) == name)
            return CustomEventType(season);
    return CustomEventType::None;
}

void CustomEventPlayerSettings::ClearLevelItemsState()
{
    for (const std::string_view locale : LocaleNames)
        LevelItemsState.In(locale).Delete();
}

void CustomEventPlayerSettings::ClearAllTradeIndexes()
{
    for (const CustomEventTier tier : CustomEventTiers)
        LastTradeTierIndex(tier).Delete();
}
