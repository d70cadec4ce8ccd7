#include "app/migrations/MigrationHelper.h"
#include "app/migrations/Migrations.h"
#include "base/dates/DateTime.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "kit/player/BasePlayerSettings.h"
#include "kit/texts/languages/LocaleNames.h"
#include "kit/time/MyDtTime.h"

#include <algorithm>
#include <array>

namespace
{
// The stars at which the chests of a month open.
std::array<int, 4> MonthTargets(int daysInMonth)
{
    const int stars = DailyLevelConstants::MaxLevelStarsCount * daysInMonth;
    const int first = int(float(stars) * 0.05f);
    const int second = first + int(float(stars) * 0.11f);
    return {first, second, second + int(float(stars) * 0.26f), stars};
}

// Distributes the stars of the old collection over the days of this month, and opens the chests that they reach.
void FillMonth(CalendarMonthInfo& month, DateTime today, int stars, const std::vector<std::string>& itemIds)
{
    int given = 0;
    for (int day = 1; day <= today.Day() && given < stars; ++day)
    {
        const int ofDay = std::min(stars - given, DailyLevelConstants::MaxLevelStarsCount);
        month.DailyLevelsStatus.Set(day, {ofDay, false});
        given += ofDay;
    }
    const std::array<int, 4> targets = MonthTargets(DaysInMonth(today.Year(), today.Month()));
    // A chest without an item stays closed: the player opens it in the calendar.
    for (size_t i = 0; i < std::min(targets.size(), itemIds.size()); ++i)
    {
        if (given >= targets[i])
            month.DailyLevelRewardInfos.at(i) = {true, itemIds[i]};
    }
}

// Which star target of an aquarium comes next.
int NextTarget(int unlockedItems, int allItems)
{
    const int first = int(0.15f * float(allItems));
    const int second = first + int(0.35f * float(allItems));
    return unlockedItems < first ? 0 : unlockedItems < second ? 1 : 2;
}
}

void Migration_5_2(SavedGame& game)
{
    if (const int stars = game.Data.GetInt("_MonthCollectionProgress"); stars > 0)
    {
        std::vector<std::string> itemIds;
        using Items = OrderedMap<std::string, int>;
        MigrationHelper::Read<Items>(
            game.Data, "_MonthCollectionItems", [&](const Items& items) { itemIds = items.Keys(); });
        const DateTime today = game.Time.Now().Date();
        DailyLevelPlayerSettings settings(game.Data);
        CalendarMonthInfo month = settings.GetMonthInfo(today.Year(), today.Month());
        FillMonth(month, today, stars, itemIds);
        settings.SetMonthInfo(today.Year(), today.Month(), month);
    }
    for (const std::string_view locale : LocaleNames)
    {
        for (const char* key :
             {"_DailyLevelConfigInfo", "_DailyLevelStartFishesCount", "_DailyLevelIsOpened",
              "_DailyLevelLevelsPassedToday", "_LastWordLenghtWithFish", "_CollectedFishesCount",
              "_CurrentDayStarProgress", "_DailyFullLevelId", "_LastAvailableDailyLevelDate"})
            game.Data.DeleteKey(std::string(key).append(locale));
    }
    MigrationHelper::Delete(
        game.Data, {"_MonthCollectionProgress", "_MonthCollectionItems", "_MonthItemsNew", "_LastCollectionMonthDate",
                    "_MonthEndNextShowTime"});
}

void Migration_5_6(SavedGame& game)
{
    const std::vector<AquariumInfo>& aquariums = game.Aquariums.Aquariums;
    if (aquariums.empty())
        return;
    AquariumPlayerSettings settings(game.Data, game.Aquariums);
    size_t current = 0;
    for (size_t i = 0; i < aquariums.size(); ++i)
    {
        if (!settings.GetAquariumState(aquariums[i].AquariumId).empty())
            current = i;
    }
    for (size_t i = 0; i < current; ++i)
    {
        std::vector<std::string> itemIds;
        for (const AquariumItemInfo& item : aquariums[i].Items)
            itemIds.push_back(item.ItemId);
        settings.SaveAquariumState(aquariums[i].AquariumId, itemIds);
    }

    const AquariumInfo& aquarium = aquariums.at(current);
    int target = NextTarget(int(settings.GetAquariumState(aquarium.AquariumId).size()), int(aquarium.Items.size()));
    if (settings.IsComplete(aquarium))
    {
        const bool isLast = current + 1 == aquariums.size();
        target = isLast ? 3 : 0;
        current += isLast ? 0 : 1;
    }
    settings.CurrentAquariumIndex = int(current);
    settings.CurrentTargetIndex = target;
    game.Data.DeleteKey("_AquariumStarsCount");
}

void Migration_5_9(SavedGame& game)
{
    MigrationHelper::Delete(game.Data, {"_RevenueLevelsIntervalsConfigVersion", "_RevenueLevelsIntervalsConfig"});
}

void Migration_5_10(SavedGame& game)
{
    for (const std::string_view locale : LocaleNames)
    {
        const std::string key = "_l_TotalLevelId_" + std::string(locale);
        // A number that is saved as text is protected already.
        if (game.Data.GetString(key).empty())
            BasePlayerSettings::SetSecureInt(game.Data, key, game.Data.GetInt(key));
    }
}

void Migration_5_18(SavedGame& game)
{
    game.Data.DeleteKey("_NotificationsAnalyticsInfo");
}

void Migration_5_25(SavedGame& game)
{
    MigrationHelper::Delete(
        game.Data, {"_TotalDays", "_PlayTime", "_FirstLevelsPlaytime", "_LastPlayingLevelTime", "_LastUsedWords",
                    "_ad_inter_ecpm", "_ad_reward_ecpm"});
}
