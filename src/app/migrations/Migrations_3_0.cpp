#include "app/migrations/MigrationHelper.h"
#include "app/migrations/Migrations.h"
#include "base/json/PlainRecords.h"
#include "game/consent/rating/RateAppPlayerSettings.h"
#include "game/notifications/NotificationAnalyticsInfo.h"
#include "game/quests/QuestType.h"
#include "game/rewards/roulette/SpinType.h"
#include "kit/player/PacksConfig.h"
#include "kit/texts/languages/LocaleNames.h"
#include "kit/time/MyDtTime.h"

#include <algorithm>

namespace
{
// Stores a list or map in the plain form.
template <class T>
void ToPlain(SavedGame& game, const std::string& key)
{
    if (game.Data.GetString(key).starts_with(R"({"_":)"))
        return;
    MigrationHelper::Read<T>(game.Data, key, [&](const T& value) { game.Data.SetString(key, WritePlain(value)); });
}

// Planned reminders used to be a map by id. This keeps only the records, as a list.
void ConvertNotificationsToList(SavedGame& game)
{
    const std::string key = "_NotificationsAnalyticsInfo";
    if (game.Data.GetString(key).starts_with(R"({"_":)"))
        return;
    using Infos = OrderedMap<std::string, NotificationAnalyticsInfo>;
    MigrationHelper::Read<Infos>(
        game.Data, key,
        [&](const Infos& infos)
        {
            std::vector<NotificationAnalyticsInfo> list;
            for (const auto& [id, info] : infos)
                list.push_back(info);
            game.Data.SetString(key, WritePlain(list));
        });
}

void StartRateAppCooldown(SavedGame& game)
{
    const bool isShown = game.Data.GetInt("_IsRateAppShownProperty") > 0;
    if (!isShown && game.Data.GetString("_DelayRateAppProperty").empty())
        return;
    RateAppPlayerSettings settings(game.Data);
    settings.LastRateShowTime = game.Time.Now();
    settings.RateAppCooldownType = isShown ? RateAppColldownType::Agree : RateAppColldownType::Reject;
    settings.RateAppCooldownDays = isShown ? 0 : 7;
    settings.RateAppConfigVersion = "0";
}

// Turns pack and level of a language into one number, and keeps the board of the latest pack.
void JoinPacks(SavedGame& game, const std::string& locale)
{
    const int unlockedPack = game.Data.GetInt("_UnlockedPackId" + locale);
    const int level = game.Data.GetInt("_UnlockedLevelId" + locale + std::to_string(unlockedPack));
    // Without this limit, a pack that the game does not have would make the migration fail, and the player would lose
    // their progress.
    const int pack = std::clamp(unlockedPack, 0, game.Packs.PacksCount() - 1);
    game.Data.SetInt("_l_TotalLevelId_" + locale, game.Packs.LevelInfoToScore(pack, level).TotalLevelId);

    for (int i = -1; i < game.Packs.PacksCount(); ++i)
    {
        const std::string ending = locale + std::to_string(i);
        if (const std::string board = game.Data.GetString("_BoardState" + ending); !board.empty())
        {
            game.Data.SetString("_BoardState" + locale, board);
            game.Data.SetInt("_isLevelOpened" + locale, game.Data.GetInt("_isLevelOpened" + ending));
        }
        for (const char* key : {"_BoardState", "_isLevelOpened", "_UnlockedLevelId", "_LastActiveLevelId"})
            game.Data.DeleteKey(key + ending);
    }
    game.Data.DeleteKey("_LastActiveUnlockedPackId" + locale);
    game.Data.DeleteKey("_UnlockedPackId" + locale);
}
}

void Migration_3_0(SavedGame& game)
{
    game.Data.DeleteKey("_UniqueInstallId");
}

void Migration_3_1_9(SavedGame& game)
{
    using Spins = OrderedMap<SpinType, int>;
    for (const std::string key : {"_DailyBonusSpinsCount", "_DailyBonusUsedSpinsCount", "_DailyBonusFirstSpinsCount"})
    {
        MigrationHelper::Read<Spins>(
            game.Data, key,
            [&](Spins spins)
            {
                if (const int* found = spins.Find(SpinType::Storable))
                {
                    const int storable = *found;
                    spins.Remove(SpinType::Storable);
                    spins[SpinType::Collected] += storable;
                }
                game.Data.SetString(key, WriteRecord(spins));
            });
    }
}

void Migration_4_6(SavedGame& game)
{
    ConvertNotificationsToList(game);
    ToPlain<OrderedMap<std::string, QuestStateType>>(game, "_QuestsStatus");
    ToPlain<OrderedMap<std::string, int>>(game, "_QuestsSteps");
    ToPlain<OrderedMap<std::string, int>>(game, "_QuestsProgress");
    ToPlain<OrderedMap<QuestType, std::vector<std::string>>>(game, "_QuestsActive");
    ToPlain<std::vector<std::string>>(game, "_QuestsComplete");
    StartRateAppCooldown(game);
}

void Migration_4_8(SavedGame& game)
{
    for (const std::string_view name : LocaleNames)
    {
        // A language that already has its level number no longer has packs.
        if (const std::string locale(name); !game.Data.HasKey("_l_TotalLevelId_" + locale))
            JoinPacks(game, locale);
    }
    MigrationHelper::Delete(
        game.Data, {"_DailyLevelBoardStateVersion", "_CurrentDictionaryVersion", "_DailyLevelConfigVersion",
                    "_LevelSelectionRandomSeed", "_LevelSelectionGenerationsCount", "_DailyLevelLasdIds"});
}
