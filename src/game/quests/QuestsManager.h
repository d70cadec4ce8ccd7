#pragma once

#include "game/quests/QuestData.h"

class GlobalEventManager;
class QuestCatalogue;
class QuestRemoteConfigsManager;
class QuestsPlayerSettings;

// The quests that exist: those of the catalogue that the document names. A panel may keep one that has left it.
class QuestsManager : public Object
{
public:
    QuestsManager(
        QuestRemoteConfigsManager& configs, const QuestCatalogue& catalogue, QuestsPlayerSettings& settings,
        GlobalEventManager& events);

    bool HasQuestData(const std::string& questId) const { return _quests.Contains(questId); }
    // An id without a definition is an error.
    const std::shared_ptr<QuestData>& GetQuestData(const std::string& questId) const;
    // It could be offered.
    bool IsQuestAvailable(const std::string& questId) const;
    std::vector<int> GetWeeklyQuestSteps() const;

    // It is defined, can be done, and so is the step that the player is on.
    bool CanBeShown(const std::string& questId) const;
    std::vector<std::shared_ptr<QuestData>> GetShownQuests(QuestType questType) const;
    int CountWaitingRewards() const;

    void UpdateQuestsConfigs();
    // Lets the reward wait if the count has reached its target.
    void UpdateProgress(const QuestData& quest);
    // For all, when targets or counts may have changed.
    void UpdateProgressQuests();

private:
    QuestRemoteConfigsManager& _configs;
    const QuestCatalogue& _catalogue;
    QuestsPlayerSettings& _settings;
    OrderedMap<std::string, std::shared_ptr<QuestData>> _quests;
};
