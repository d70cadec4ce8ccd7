#pragma once

#include "game/events/CustomEventType.h"
#include "game/events/trading/CustomEventConfig.h"
#include "game/rewards/chests/ChestLook.h"
#include "kit/look/SeasonColors.h"

// The pictures and colours of the seasons. None has none: asking for them is an error.
namespace CustomEventViewConfigLocal
{
// "item-1" to "item-4", "start" or "stall".
std::string GetPicture(CustomEventType season, const std::string& name);
const SeasonColors& GetColors(CustomEventType season);
}

// What the keys of the view document stand for.
namespace CustomEventViewConfigRemote
{
// The key is the season's name.
inline CustomEventType GetCustomEventType(const std::string& eventKey)
{
    return ParseEnum<CustomEventType>(eventKey);
}
// The key is the picture's name among the events' art, as in "winter/stall".
inline std::string GetPicture(const std::string& key)
{
    return "events/" + key;
}
}

// Later recipes pay better chests.
namespace CustomEventChestsViewConfig
{
CustomEventChestType GetChestTypeFromRecipeIndex(int recipeIndex);
const ChestLook& GetChestViewData(int recipeIndex);
}
