#include "app/migrations/MigrationHelper.h"
#include "app/migrations/Migrations.h"
#include "base/dates/DateTimeExtension.h"
#include "base/dates/TimeZone.h"
#include "base/math/Arithmetic.h"
#include "base/random/Random.h"
#include "base/text/Split.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "game/events/EventSchedulePlayerSettings.h"
#include "game/events/machine/EventMachineMapper.h"
#include "game/events/machine/EventMachineModelSourcePrefs.h"
#include "game/events/trading/CustomEventPlayerSettings.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/rewards/inventory/InventoryPlayerSettings.h"
#include "game/rewards/roulette/SpinType.h"
#include "kit/player/PacksConfig.h"
#include "kit/texts/languages/LocaleNames.h"
#include "kit/time/MyDtTime.h"
#include "services/alarms/Alarms.h"

#include <cmath>

ENUM(StorableSpinType, Purchased = 0, Collected = 1, WonSlotMachine = 2)

namespace
{
// The players' averages at the time when statistics were introduced.
constexpr int AverageStarsPerItem = 5;
constexpr float AverageStarsPerLevel = 2;
constexpr float DecreaseWordsCoefficient = 0.75f;
constexpr float DecreaseDailyLevelsWordsCoefficient = 7.5f;
constexpr float DivideBonusWordsCoefficient = 2.5f;

// Estimates what a player has found in one language from the levels reached.
void EstimateProgress(SavedGame& game, const std::string& locale, Random& random)
{
    int dailyLevels = 0;
    if (game.Data.GetInt("_IsGameElementUnLock_Ruvuvovod_" + locale) > 0)
    {
        const int items = int(CollectionsPlayerSettings(game.Data).GetCompleteItems().size());
        const int stars = random.Range(1, 3) + AverageStarsPerItem * items;
        dailyLevels = int(std::ceil(float(stars) / AverageStarsPerLevel));
        game.Data.SetInt("_ProgressRuvuvovodStarsCollected_" + locale, stars);
        game.Data.SetInt("_RuvuvovodAnalyticsPassedLevels_" + locale, dailyLevels);
    }
    const int pack = game.Data.GetInt("_UnlockedPackId" + locale);
    const int level = game.Data.GetInt("_UnlockedLevelId" + locale + std::to_string(pack));
    const int total = game.Packs.LevelInfoToScore(pack, level).TotalLevelId;
    const int words = RoundToInt(float(pack + 1) * DecreaseWordsCoefficient * float(total + 1)) + random.Range(1, 6);
    const int dailyWords = RoundToInt(float(dailyLevels) * DecreaseDailyLevelsWordsCoefficient) + random.Range(1, 6);
    game.Data.SetInt("_ProgressWordsFound_" + locale, words + dailyWords);
    game.Data.SetInt(
        "_ProgressBonusWordsFound_" + locale, RoundToInt(float(words) / DivideBonusWordsCoefficient) +
                                                  RoundToInt(float(dailyWords) / DivideBonusWordsCoefficient));
}

// Counts the days of the old login calendar as days played this week.
void EstimateDaysPlayed(SavedGame& game)
{
    const DateTime now = game.Time.Now();
    std::vector<int> days;
    for (int i = 0; i < game.Data.GetInt("_CalendarRewardDayProgress", 1); ++i)
    {
        const DayOfWeek day = now.AddDays(-i).DayOfWeek();
        days.push_back(int(day));
        if (day == DayOfWeek::Monday)
            break;
    }
    SaveFormat::Standard::Write(game.Data, "_ProgressStartWeekDate", DateTimeExtension::CropToWeek(now));
    SaveFormat::Standard::Write(game.Data, "_ProgressDaysInWeekPlayed", days);
}

EventMachineMechanicType MachineMechanicOf(SavedGame& game, EventMechanicType type)
{
    if (type == EventMechanicType::FakeContest)
        return EventMachineMechanicType::FakeContest;
    if (type == EventMechanicType::Bingo)
        return EventMachineMechanicType::Bingo;
    auto mechanic = EventMachineMechanicType::None;
    if (type == EventMechanicType::CustomEvent)
        Guarded(
            "season of the running event",
            [&]
            {
                mechanic = EventMachineMapper::MapFromCustomEventType(
                    CustomEventPlayerSettings(game.Data).CurrentCustomEvent());
            });
    return mechanic;
}
}

void Migration_2_14(SavedGame& game)
{
    for (const std::string_view name : LocaleNames)
    {
        const std::string locale(name);
        std::vector<std::string> words;
        for (const std::string& word : Split(game.Data.GetString("_LastWordsFoundPropertyName" + locale), ";"))
        {
            if (!word.empty())
                words.push_back(word.find('#') == word.npos ? word + "#0" : word);
        }
        if (!words.empty())
            game.Data.SetString("_LastWordsFoundPropertyName" + locale, Join(words, ";"));

        std::string items = game.Data.GetString("_ExtraRewardItems_" + locale);
        if (items.empty())
            continue;
        items = Replace(items, "SeaHorse", "Hint_1");
        items = Replace(items, "Crab", "Hint_2");
        game.Data.SetString("_ExtraRewardItems_" + locale, Replace(items, "JellyFish", "Hint_3"));
    }
    game.Data.DeleteKey("_QuestProgressPropertyName");
}

void Migration_2_15_1(SavedGame& game)
{
    Random random(uint32_t(game.Time.Now().Ticks()));
    for (const std::string_view locale : LocaleNames)
        EstimateProgress(game, std::string(locale), random);
    EstimateDaysPlayed(game);

    MigrationHelper::Delete(game.Data, {"_IsNeedUpdateRewardLevel", "_RewardCoinsAmount", "_ExtraRewardItems"});
    MigrationHelper::ReplaceStringKey(game.Data, "_ItemSeaHorseAmount", "_ItemHint1Amount");
    MigrationHelper::ReplaceStringKey(game.Data, "_ItemCrabAmount", "_ItemHint2Amount");
    MigrationHelper::ReplaceStringKey(game.Data, "_ItemJellyFishAmount", "_ItemHint3Amount");
    MigrationHelper::ReplaceStringKey(game.Data, "_StarDayHintAmount", "_ItemHint4Amount");
    MigrationHelper::Read<OrderedMap<SpinType, int>>(
        game.Data, "_DailyBonusSpinsCount",
        [&](OrderedMap<SpinType, int> spins)
        {
            int* storable = spins.Find(SpinType::Storable);
            if (!storable)
                return;
            InventoryPlayerSettings(game.Data).ItemFreeSpinAmount = std::exchange(*storable, 0);
            game.Data.SetString("_DailyBonusSpinsCount", WriteRecord(spins));
        });
}

void Migration_2_16_24(SavedGame& game)
{
    game.Data.DeleteKey("_IsSaleDialogShown");
}

void Migration_2_18(SavedGame& game)
{
    MigrationHelper::Delete(
        game.Data, {"_SaleStartDate", "_IsSaleDialogShown", "_IsCurrentOfferSold", "_CurrentSaleItemIndex",
                    "_CurrentInstantSaleItemIndex", "_CurrentSaleConfigVersion", "_LastInstantSaleDatePropertyName",
                    "_ResetMoneyBoxDate"});
    DateTime firstUnlock;
    Guarded(
        "_QuestsFirstUnlockDate",
        [&] { firstUnlock = SaveFormat::ReadDate(game.Data.GetString("_QuestsFirstUnlockDate"), {}); });
    QuestsPlayerSettings(game.Data).IsDailyQuestsUnlocked = firstUnlock == DateTime::Max();
    MigrationHelper::Delete(game.Data, {"_QuestsDailyUpdateDate", "_QuestsWeeklyUpdateDate", "_QuestsFirstUnlockDate"});
}

void Migration_2_19(SavedGame& game)
{
    if (game.Notifications)
        game.Notifications->CancelAllScheduledNotifications();
}

void Migration_2_24(SavedGame& game)
{
    MigrationHelper::Read<OrderedMap<StorableSpinType, int>>(
        game.Data, "_DailyBonusStorableSpinsCount",
        [&](const OrderedMap<StorableSpinType, int>& spins)
        {
            const auto count = [&](StorableSpinType type)
            {
                const int* spin = spins.Find(type);
                return spin ? std::max(*spin, 0) : 0;
            };
            InventoryPlayerSettings inventory(game.Data);
            if (const int purchased = count(StorableSpinType::Purchased))
                inventory.ItemPurchasedSpinAmount = purchased;
            inventory.ItemFreeSpinAmount = count(StorableSpinType::Collected) + count(StorableSpinType::WonSlotMachine);
        });
}

void Migration_2_26(SavedGame& game)
{
    const std::optional<ScheduledEventModel> old = EventSchedulePlayerSettings(game.Data).CurrentEvent;
    if (!old)
        return;
    const EventMachineMechanicType mechanic = MachineMechanicOf(game, old->Type);
    if (mechanic == EventMachineMechanicType::None)
        return;

    EventMachineEvent event;
    event.EventMechanicType = old->Type;
    event.EventMachineMechanicType = mechanic;
    event.EventType = EventMachineEventType::Cyclical;
    const DateTime start = old->StartDate.WithKind(DateKind::Utc).ToLocal(DeviceTimeZone());
    event.MainDuration = {start, start.AddHours(int(old->Duration.TotalHours()))};
    event.PostTimeDuration = TimeSpan::FromHours(int(old->PostDuration.TotalHours()));
    const DateTime now = game.Time.Now();
    if (now < event.MainDuration.End)
        event.EventState = EventMachineEventState::Restored;
    else if (now > event.MainDuration.End + event.PostTimeDuration)
        event.EventState = EventMachineEventState::End;
    else
        event.EventState = EventMachineEventState::PostTime;

    EventMachineModelSourcePrefs machine(game.Data);
    machine.GetModel().AddActiveEvent(std::make_shared<EventMachineEvent>(event));
    machine.SaveModel();
}
