#include "game/progress/PlayerProgressFigures.h"

#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/daily/WhirpoolCollectionRemoteConfig.h"
#include "game/progress/PlayerProgressSettings.h"
#include "kit/player/PlayerSettings.h"

#include <algorithm>

PlayerProgressFigures::PlayerProgressFigures(
    PlayerSettings& player, PlayerProgressSettings& progress, DailyLevelPlayerSettings& dailyLevels,
    AquariumPlayerSettings& aquariums, const AquariumsMetaInfo& aquariumsInfo,
    const CollectionsPlayerSettings& collections, const WhirpoolCollectionRemoteConfig& collectionsConfig)
    : _player(player),
      _progress(progress),
      _dailyLevels(dailyLevels),
      _aquariums(aquariums),
      _aquariumsInfo(aquariumsInfo),
      _collections(collections),
      _collectionsConfig(collectionsConfig)
{
}

int PlayerProgressFigures::LevelsPassed() const
{
    return _player.TotalLevelId + _dailyLevels.PassedLevels;
}

int PlayerProgressFigures::PacksCompleted() const
{
    return _player.PackId();
}

int PlayerProgressFigures::RatingScore() const
{
    return _progress.RatingScore;
}

int PlayerProgressFigures::WordsFound() const
{
    return _progress.WordsFound;
}

int PlayerProgressFigures::BonusWordsFound() const
{
    return _progress.BonusWordsFound;
}

int PlayerProgressFigures::RuvuvovodStarsCollected() const
{
    return _progress.RuvuvovodStarsCollected;
}

int PlayerProgressFigures::DailyLevelsPassed() const
{
    return _dailyLevels.PassedLevels;
}

int PlayerProgressFigures::DaysInWeekPlayed() const
{
    _progress.UpdateDaysInWeekPlayed();
    return int(_progress.DaysInWeekPlayed.Get().size());
}

int PlayerProgressFigures::FishCollected() const
{
    int count = 0;
    for (const AquariumInfo& aquarium : _aquariumsInfo.Aquariums)
        count += int(std::ranges::count_if(
            _aquariums.GetAquariumState(aquarium.AquariumId),
            [](const std::string& itemId) { return itemId.find("fish") != itemId.npos; }));
    return count;
}

int PlayerProgressFigures::AquariumsCompleted() const
{
    return int(std::ranges::count_if(
        _aquariumsInfo.Aquariums, [this](const AquariumInfo& aquarium) { return _aquariums.IsComplete(aquarium); }));
}

int PlayerProgressFigures::AquariumsCount() const
{
    return int(_aquariumsInfo.Aquariums.size());
}

int PlayerProgressFigures::CollectionsCount() const
{
    return int(_collectionsConfig.GetConfigData().size());
}

int PlayerProgressFigures::CollectionsCompleted() const
{
    const std::vector<std::string> owned = _collections.GetCompleteItems();
    const auto isOwned = [&](const CollectionItemConfig& item)
    { return std::ranges::find(owned, item.ItemId) != owned.end(); };
    return int(std::ranges::count_if(
        _collectionsConfig.GetConfigData(),
        [&](const CollectionSetConfig& collection) { return std::ranges::all_of(collection.Items, isOwned); }));
}
