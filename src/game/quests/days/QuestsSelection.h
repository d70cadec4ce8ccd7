#pragma once

#include "game/quests/days/DailyQuestsGenerators.h"
#include "game/quests/QuestType.h"

// Decides which quests are offered.
class QuestsSelection : public Object
{
public:
    QuestsSelection(
        const QuestsManager& quests, QuestsPlayerSettings& settings, DefaultDailyQuestsGenerator& usual,
        CheatsDailyQuestsGenerator& cheated)
        : _quests(quests),
          _settings(settings),
          _usual(usual),
          _cheated(cheated)
    {
    }

    // Adds quests in the order of the configuration until the group is full.
    void SetupQuests(QuestType questType, const SimpleQuestsConfig& group);
    // Chooses the daily quests, which all start at 0.
    void SetupDailyQuests(const QuestsConfig& config);

private:
    std::vector<std::string> GetOpenQuests(QuestType questType) const;
    IDailyQuestsGenerator& Generator() const;
    void SetNewDailyQuests(const std::vector<std::string>& ids);

    const QuestsManager& _quests;
    QuestsPlayerSettings& _settings;
    DefaultDailyQuestsGenerator& _usual;
    CheatsDailyQuestsGenerator& _cheated;
};
