#pragma once

#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"

class DialogsManager;
class GameLevelController;
class GlobalEventManager;
class LevelEvents;
class QuestsManager;
class TutorialsController;

// Brings the level's button and its tutorial when a reward begins to wait, but not over the end of a level.
class QuestButtonGamePanelComponent : public Component
{
public:
    void Construct(
        const GameLevelController& levels, LevelEvents& levelEvents, const QuestsManager& quests,
        TutorialsController& tutorials, const DialogsManager& dialogs, GlobalEventManager& events);

private:
    void OnQuestChanged();
    Task<> ShowTutorial(float delaySeconds);
    void StopWaiting();

    const GameLevelController* _levels = nullptr;
    const QuestsManager* _quests = nullptr;
    TutorialsController* _tutorials = nullptr;
    const DialogsManager* _dialogs = nullptr;
    CancelSource _waiting;
};
