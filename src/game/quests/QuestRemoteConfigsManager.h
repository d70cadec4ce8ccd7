#pragma once

#include "game/quests/QuestsRemoteConfig.h"

// The quests of the document by their ids.
class QuestRemoteConfigsManager : public Object
{
public:
    explicit QuestRemoteConfigsManager(QuestsRemoteConfig& config);

    Event<> OnConfigsUpdated;

    // The daily quests come first. If an id occurs twice, its first entry is used.
    const OrderedMap<std::string, BaseQuestConfig>& ConfigsMap() const { return _configs; }
    const BaseQuestConfig* TryGetConfig(const std::string& questId) const { return _configs.Find(questId); }
    // How many quest rewards fill each of the two weekly chests. Empty if the configuration has no chests.
    std::vector<int> GetWeeklyQuestSteps() const;

    void UpdateQuestsConfigs();

private:
    void AddQuests(const std::vector<BaseQuestConfig>& quests);

    const QuestsRemoteConfig& _config;
    OrderedMap<std::string, BaseQuestConfig> _configs;
};
