#include "game/events/trading/CustomEventViewConfigs.h"

#include "base/geometry/ColorForms.h"
#include "base/text/Letters.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
// Empty if the value is not a season.
std::string FolderOfSeason(CustomEventType season)
{
    constexpr std::array folders{"summer", "autumn", "pumpkin", "winter", "new-year", "spring", "wonder"};
    const size_t index = size_t(season) - 1;
    return index < folders.size() ? std::string("events/") + folders[index] + "/" : "";
}

std::string DescribeSeason(const LocalizationUtils& texts, Color color, const std::string& name)
{
    return texts.LocalizedString("CustomEvent.Dialog.Start.StartEventDesc", ToHex(color), name);
}

CustomEventDialogViewData DialogsOfKey(const std::string& eventKey)
{
    const CustomEventType season = CustomEventViewConfigRemote::GetCustomEventType(eventKey);
    if (const auto dialogs = CustomEventViewConfigLocal::TrtGetDialogsByType(season))
        return *dialogs;
    throw MissingKey("there is no season " + eventKey);
}
}

std::string CustomEventDialogViewData::GetLocalizedEventName(const LocalizationUtils& texts) const
{
    return texts.LocalizedString(Format("CustomEvent.{0}.Name", EnumName(Season)));
}

std::string CustomEventDialogViewData::GetLocalizedStartEventDescription(const LocalizationUtils& texts) const
{
    return DescribeSeason(texts, StartDescriptionColor, GetLocalizedEventName(texts));
}

std::optional<CustomEventDialogViewData> CustomEventViewConfigLocal::TrtGetDialogsByType(CustomEventType season)
{
    const std::string folder = FolderOfSeason(season);
    if (folder.empty())
        return {};
    const SeasonColors& colors = Colors::Seasons[size_t(season) - 1];
    return CustomEventDialogViewData{season,      folder + "start", folder + "stall", folder + "item-4",
                                     colors.Text, colors.Light};
}

std::optional<CustomEventItemsViewData> CustomEventViewConfigLocal::TrtGetItemsByType(CustomEventType season)
{
    const std::string folder = FolderOfSeason(season);
    if (folder.empty())
        return {};
    return CustomEventItemsViewData{
        {folder + "item-1", folder + "item-2", folder + "item-3", folder + "item-4"}, "icons/gift", "glyphs/spark"};
}

CustomEventType CustomEventViewConfigRemote::GetCustomEventType(const std::string& eventKey)
{
    return ParseEnum<CustomEventType>(eventKey);
}

std::string CustomEventViewConfigRemote::GetStartDescription(
    const LocalizationUtils& texts, const std::string& eventKey, const std::string& eventName)
{
    return DescribeSeason(texts, DialogsOfKey(eventKey).StartDescriptionColor, eventName);
}

Color CustomEventViewConfigRemote::GetStartChestCircleColor(const std::string& eventKey)
{
    return DialogsOfKey(eventKey).StartEventChestCircleColor;
}

std::string CustomEventViewConfigRemote::GetPicture(const std::string& key)
{
    return "events/" + key;
}

std::string CustomEventViewConfigRemote::GetIcon(const std::string& key)
{
    return key.empty() ? "" : GetPicture(key);
}

CustomEventChestType CustomEventChestsViewConfig::GetChestTypeFromRecipeIndex(int recipeIndex)
{
    using enum CustomEventChestType;
    return recipeIndex <= 1 ? Wooden : recipeIndex <= 4 ? Silver : recipeIndex <= 8 ? Golden : Ruby;
}

const ChestLook& CustomEventChestsViewConfig::GetChestViewData(CustomEventChestType type)
{
    return ChestLookOf("trade_" + ToLower(EnumName(type)));
}

const ChestLook& CustomEventChestsViewConfig::GetChestViewData(int recipeIndex)
{
    return GetChestViewData(GetChestTypeFromRecipeIndex(recipeIndex));
}
