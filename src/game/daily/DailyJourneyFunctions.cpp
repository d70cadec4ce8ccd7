#include "game/daily/DailyJourneyFunctions.h"

#include "engine/journeys/JourneyPlayer.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/daily/level/DailyLevelGameController.h"
#include "game/daily/level/RuvuvovodTutorialDialogController.h"
#include "game/play/board/WordsListController.h"
#include "game/play/GameLevelController.h"
#include "kit/dialogs/DialogsManager.h"

namespace
{
std::optional<std::string> PlayedMode(const GameLevelController* levels)
{
    if (!levels || !levels->IsPlaying())
        return {};
    const GameType type = levels->GameType();
    return type == GameType::Ruvuvovod ? "daily" : type == GameType::Crossword ? "dive" : "main";
}

// The stars of a day ("2026-03-18") or of a month ("2026-03"). Nothing for a day that was never played.
std::optional<int> SavedStars(DailyLevelPlayerSettings& settings, const std::string& date)
{
    const CalendarMonthInfo month = settings.GetMonthInfo(std::stoi(date.substr(0, 4)), std::stoi(date.substr(5, 2)));
    if (date.size() < 10)
        return month.GetStarsCount();
    const int day = std::stoi(date.substr(8, 2));
    return month.IsLevelNotPlayed(day) ? std::nullopt : std::optional(month.GetStars(day));
}
}

void AddDailyJourneyFunctions(JourneyFunctions& functions)
{
    functions.Add(
        "mode", [](JourneyPlayer& player) { return PlayedMode(player.Services().TryGet<GameLevelController>()); });
    // The words that carry a fish, in the order of the board.
    functions.Add(
        "fish",
        [](WordsListController& board)
        {
            std::vector<std::string> carriers;
            for (const auto& word : board.Words())
                if (std::ranges::any_of(word->Info().Characters, &CharacterInfo::HasDailyFish))
                    carriers.push_back(word->GetWord());
            return carriers;
        });
    functions.Add("caught", [](DailyLevelGameController& mode) { return mode.CollectedFishesCount(); });
    functions.Add(
        "stars", [](DailyLevelPlayerSettings& settings, std::string date) { return SavedStars(settings, date); });
    functions.Add("finds", [](CollectionsPlayerSettings& settings) { return settings.GetCompleteItems(); });
    // Restores these two sections as if they had come from the cloud.
    functions.Add(
        "restoreCalendar",
        [](DailyLevelPlayerSettings& calendar, CollectionsPlayerSettings& finds, GlobalEventManager& events,
           std::string months, std::string items)
        {
            calendar.SetSnapshot(ReadRecord<DailyLevelSnapshot>(months));
            finds.SetSnapshot(ReadRecord<CollectionSnapshot>(items));
            events.OnPlayerSettingsRestored(false);
        });
    // The introduction can only be closed on its second page.
    functions.AddWayOut(
        [](JourneyPlayer& player, DialogsManager& dialogs)
        {
            const auto* introduction = dialogs.GetDialog<RuvuvovodTutorialDialogController>();
            return introduction && !introduction->IsCancelable() &&
                   player.TryTap("RuvuvovodTutorialDialogController/ActionButton");
        });
}
