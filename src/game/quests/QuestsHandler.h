#pragma once

#include "game/progress/QuestsEvents.h"

class GameElements;
class QuestCatalogue;
class QuestsManager;
class QuestsPlayerSettings;

// What advances each quest.
class QuestsHandler : public Object
{
public:
    QuestsHandler(
        QuestsEvents& events, QuestsManager& quests, const QuestCatalogue& catalogue, QuestsPlayerSettings& settings,
        const GameElements& elements);

    // Before that nothing counts, and no timer runs.
    bool HasReachedQuests() const;
    // It is offered, and counts what happens.
    bool InProgress(const std::string& questId) const;

    // The day on which the quests open is the first of the days in a row.
    void InitializeAdditional06();

private:
    void OnLevelComplete(const LevelCompleteEventData& data);
    void OnLinkOpened(const std::string& link);
    void OnAppOpened(bool isUpdate);

    void Count(const std::string& questId, int amount = 1);
    void Decide(const std::string& questId, bool isReached = true);

    QuestsManager& _quests;
    const QuestCatalogue& _catalogue;
    QuestsPlayerSettings& _settings;
    const GameElements& _elements;
};
