#include "game/progress/PlayerStatistics.h"

#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/daily/WhirpoolCollectionRemoteConfig.h"
#include "game/progress/PlayerProgressSettings.h"
#include "kit/player/PlayerSettings.h"

#include <algorithm>

PlayerStatistics::PlayerStatistics(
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

int PlayerStatistics::LevelsPassed() const
{
    return _player.TotalLevelId + _dailyLevels.PassedLevels;
}

int PlayerStatistics::PacksCompleted() const
{
    return _player.PackId();
}

int PlayerStatistics::RatingScore() const
{
    return _progress.RatingScore;
}

int PlayerStatistics::WordsFound() const
{
    return _progress.WordsFound;
}

int PlayerStatistics::BonusWordsFound() const
{
    return _progress.BonusWordsFound;
}

int PlayerStatistics::RuvuvovodStarsCollected() const
{
    return _progress.RuvuvovodStarsCollected;
}

int PlayerStatistics::DailyLevelsPassed() const
{
    return _dailyLevels.PassedLevels;
}

int PlayerStatistics::DaysInWeekPlayed() const
{
    _progress.UpdateDaysInWeekPlayed();
    return int(_progress.DaysInWeekPlayed.Get().size());
}

int PlayerStatistics::FishCollected() const
{
    int count = 0;
    for (const AquariumInfo& aquarium : _aquariumsInfo.Aquariums)
        count += int(std::ranges::count_if(
            _aquariums.GetAquariumState(aquarium.AquariumId),
            [](const std::string& itemId) { return itemId.find("fish") != itemId.npos; }));
    return count;
}

int PlayerStatistics::AquariumsCompleted() const
{
    return int(std::ranges::count_if(
        _aquariumsInfo.Aquariums, [this](const AquariumInfo& aquarium) { return _aquariums.IsComplete(aquarium); }));
}

int PlayerStatistics::AquariumsCount() const
{
    return int(_aquariumsInfo.Aquariums.size());
}

int PlayerStatistics::CollectionsCount() const
{
    return int(_collectionsConfig.GetConfigData().size());
}

int PlayerStatistics::CollectionsCompleted() const
{
    const std::vector<std::string> owned = _collections.GetCompleteItems();
    const auto isOwned = [&](const CollectionItemConfig& item)
    { return std::ranges::find(owned, item.ItemId) != owned.end(); };
    return int(std::ranges::count_if(
        _collectionsConfig.GetConfigData(),
        [&](const CollectionSetConfig& collection) { return std::ranges::all_of(collection.Items, isOwned); }));
}
