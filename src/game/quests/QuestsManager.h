#pragma once

#include "game/quests/QuestData.h"

class GlobalEventManager;
class QuestCatalogue;
class QuestRemoteConfigsManager;
class QuestsPlayerSettings;

// All quests of the catalogue that are in the current configuration. A row may still hold a quest that was removed.
class QuestsManager : public Object
{
public:
    QuestsManager(
        QuestRemoteConfigsManager& configs, const QuestCatalogue& catalogue, QuestsPlayerSettings& settings,
        GlobalEventManager& events);

    bool HasQuestData(const std::string& questId) const { return _quests.Contains(questId); }
    // Throws if there is no such quest.
    const std::shared_ptr<QuestData>& GetQuestData(const std::string& questId) const;
    // Whether the quest could be offered.
    bool IsQuestAvailable(const std::string& questId) const;
    std::vector<int> GetWeeklyQuestSteps() const;

    // Whether the quest exists and can be done, and has the step that the player is on.
    bool CanBeShown(const std::string& questId) const;
    std::vector<std::shared_ptr<QuestData>> GetShownQuests(QuestType questType) const;
    int CountWaitingRewards() const;

    void UpdateQuestsConfigs();
    // Makes the reward ready to be collected if the count has reached its target.
    void UpdateProgress(const QuestData& quest);
    // Does the same for all quests. Call it when targets or counts may have changed.
    void UpdateProgressQuests();

private:
    QuestRemoteConfigsManager& _configs;
    const QuestCatalogue& _catalogue;
    QuestsPlayerSettings& _settings;
    OrderedMap<std::string, std::shared_ptr<QuestData>> _quests;
};
