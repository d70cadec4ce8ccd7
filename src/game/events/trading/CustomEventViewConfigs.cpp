#include "game/events/trading/CustomEventViewConfigs.h"

#include "base/text/Letters.h"

std::string CustomEventViewConfigLocal::GetPicture(CustomEventType season, const std::string& name)
{
    constexpr std::array folders{"summer", "autumn", "pumpkin", "winter", "new-year", "spring", "wonder"};
    return std::string("events/") + folders.at(size_t(season) - 1) + "/" + name;
}

const SeasonColors& CustomEventViewConfigLocal::GetColors(CustomEventType season)
{
    if (season == CustomEventType::None)
        throw MissingKey("there is no season");
    return Colors::Seasons[size_t(season) - 1];
}

CustomEventChestType CustomEventChestsViewConfig::GetChestTypeFromRecipeIndex(int recipeIndex)
{
    using enum CustomEventChestType;
    return recipeIndex <= 1 ? Wooden : recipeIndex <= 4 ? Silver : recipeIndex <= 8 ? Golden : Ruby;
}

const ChestLook& CustomEventChestsViewConfig::GetChestViewData(int recipeIndex)
{
    return ChestLookOf("trade_" + ToLower(EnumName(GetChestTypeFromRecipeIndex(recipeIndex))));
}
