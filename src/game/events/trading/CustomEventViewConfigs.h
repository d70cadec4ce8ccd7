#pragma once

#include "game/events/CustomEventType.h"
#include "game/events/trading/CustomEventConfig.h"
#include "game/rewards/chests/ChestLook.h"
#include "kit/look/SeasonColors.h"

class LocalizationUtils;

// How the dialogs and the button of the event look in a season.
struct CustomEventDialogViewData
{
    CustomEventType Season = CustomEventType::None;
    std::string StartDialogArt;
    std::string TradeDialogArt;
    std::string EventButtonArt;
    Color StartDescriptionColor;
    Color StartEventChestCircleColor;

    std::string GetLocalizedEventName(const LocalizationUtils& texts) const;
    std::string GetLocalizedStartEventDescription(const LocalizationUtils& texts) const;
};

// The keepsakes of a season.
struct CustomEventItemsViewData
{
    std::array<std::string, CustomEventTiers.size()> TierSprites;
    std::string HideItemSprite;
    std::string ParticleSprite;

    std::string GetTierSprite(CustomEventTier tier) const { return TierSprites.at(size_t(tier)); }
};

// The looks that ship with the game. CustomEventType::None has no look.
namespace CustomEventViewConfigLocal
{
std::optional<CustomEventDialogViewData> TrtGetDialogsByType(CustomEventType season);
std::optional<CustomEventItemsViewData> TrtGetItemsByType(CustomEventType season);
}

// Translates the keys of the view configuration.
namespace CustomEventViewConfigRemote
{
// The key of an event is the name of its season. Any other key throws.
CustomEventType GetCustomEventType(const std::string& eventKey);
std::string GetStartDescription(
    const LocalizationUtils& texts, const std::string& eventKey, const std::string& eventName);
Color GetStartChestCircleColor(const std::string& eventKey);
// The key of a picture is its name among the events' art, as in "winter/stall".
std::string GetPicture(const std::string& key);
// Empty for an empty key.
std::string GetIcon(const std::string& key);
}

// Later recipes give better chests.
namespace CustomEventChestsViewConfig
{
CustomEventChestType GetChestTypeFromRecipeIndex(int recipeIndex);
const ChestLook& GetChestViewData(CustomEventChestType type);
const ChestLook& GetChestViewData(int recipeIndex);
}
