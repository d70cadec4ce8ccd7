#pragma once

#include "game/progress/QuestsEvents.h"

class GameElements;
class QuestCatalogue;
class QuestsManager;
class QuestsPlayerSettings;

// Advances the quests when the player does what they ask for.
class QuestsHandler : public Object
{
public:
    QuestsHandler(
        QuestsEvents& events, QuestsManager& quests, const QuestCatalogue& catalogue, QuestsPlayerSettings& settings,
        const GameElements& elements);

    // Until the player has reached the quests, nothing counts and no timer runs.
    bool HasReachedQuests() const;
    // Whether the quest is offered, and neither completed nor failed.
    bool InProgress(const std::string& questId) const;

    // Counts the day on which the quests unlock as the first of the days in a row.
    void InitializeAdditional06();

private:
    void OnLevelComplete(const LevelCompleteEventData& data);
    void OnLinkOpened(const std::string& link);
    void OnAppOpened(bool isUpdate);

    void AddProgress(const std::string& questId, int amount = 1);
    void FinishQuest(const std::string& questId, bool isReached = true);

    QuestsManager& _quests;
    const QuestCatalogue& _catalogue;
    QuestsPlayerSettings& _settings;
    const GameElements& _elements;
};
