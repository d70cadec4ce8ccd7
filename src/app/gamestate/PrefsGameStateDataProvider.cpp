#include "app/gamestate/PrefsGameStateDataProvider.h"

#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/profile/ProfilePlayerSettings.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"
#include "game/rewards/inventory/InventoryPlayerSettings.h"
#include "kit/player/PlayerSettings.h"

PrefsGameStateDataProvider::PrefsGameStateDataProvider(
    const PlayerSettings& player, const PlayerProgressSettings& progress, const AquariumPlayerSettings& aquariums,
    const InventoryPlayerSettings& inventory, const CollectionsPlayerSettings& collections,
    const CalendarRewardPlayerSettings& calendar, const AnalyticsPlayerSettings& analytics,
    const QuestsPlayerSettings& quests, const DepthSecretsPlayerSettings& dive, const ProfilePlayerSettings& profile)
    : _player(player),
      _progress(progress),
      _aquariums(aquariums),
      _inventory(inventory),
      _collections(collections),
      _calendar(calendar),
      _analytics(analytics),
      _quests(quests),
      _dive(dive),
      _profile(profile)
{
}

std::optional<std::string> PrefsGameStateDataProvider::TryGet(GameStatePart part) const
{
    switch (part)
    {
    case GameStatePart::CoinsCount:
        return std::to_string(_player.CoinsCount);
    case GameStatePart::NoAds:
        return _player.NoAds() ? "1" : "0";
    case GameStatePart::ShellsCount:
        return std::to_string(_aquariums.ShellsCount);
    case GameStatePart::AquariumState:
        return TryGetAquariumState('#', '-');
    case GameStatePart::InventoryState:
        return _inventory.StoreInventoryState();
    case GameStatePart::CollectionsState:
        return _collections.StoreCollectionsState();
    case GameStatePart::CalendarRewardState:
        return _calendar.StoreCalendarRewardState();
    case GameStatePart::AnalyticsState:
        return _analytics.StoreState();
    case GameStatePart::PlayerProgressState:
        return _progress.StoreState();
    case GameStatePart::QuestsState:
        return _quests.StoreQuestsState();
    case GameStatePart::DepthSecretsState:
        return _dive.StoreState();
    case GameStatePart::PlayerProfile:
        return _profile.StoreState();
    // Only older versions of the game provided these.
    case GameStatePart::StarsCount:
    case GameStatePart::DailyLevelState:
        return {};
    }
    return {};
}

std::optional<OrderedMap<std::string, int>> PrefsGameStateDataProvider::TryGetScores() const
{
    return _player.GetSnapshot().Levels;
}

std::optional<std::string> PrefsGameStateDataProvider::TryGetAquariumState(
    char aquariumDelimiter, char itemsDelimiter) const
{
    std::string text;
    for (const AquariumId id : EnumValues<AquariumId>())
    {
        const std::vector<std::string> itemIds = _aquariums.GetAquariumState(id);
        if (itemIds.empty())
            continue;
        if (!text.empty())
            text += aquariumDelimiter;
        text += EnumName(id);
        for (const std::string& itemId : itemIds)
            text += itemsDelimiter + itemId;
    }
    return text.empty() ? std::nullopt : std::optional(text);
}
