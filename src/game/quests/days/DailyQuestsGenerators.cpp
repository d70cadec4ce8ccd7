#include "game/quests/days/DailyQuestsGenerators.h"

#include "base/random/Picks.h"
#include "game/quests/QuestsManager.h"
#include "game/quests/QuestsPlayerSettings.h"

std::vector<std::string> DefaultDailyQuestsGenerator::GenerateQuests(
    const std::vector<std::string>& current, const QuestsConfig& config)
{
    std::vector<std::string> ids;
    for (const auto& [slot, quests] : config.DailyQuestsConfig)
    {
        std::vector<std::string> candidates;
        for (const BaseQuestConfig& quest : quests)
            if (_quests.IsQuestAvailable(quest.QuestId))
                candidates.push_back(quest.QuestId);
        const auto kept = std::ranges::find_first_of(candidates, current);
        if (kept != candidates.end())
            ids.push_back(*kept);
        else
            ids.push_back(candidates.empty() ? "" : GetRandomItem(candidates, _random));
    }
    return ids;
}

std::vector<std::string> CheatsDailyQuestsGenerator::GenerateQuests(
    const std::vector<std::string>&, const QuestsConfig&)
{
    return _settings.GetDailyQuestsOnCurrentDayByCheating();
}
