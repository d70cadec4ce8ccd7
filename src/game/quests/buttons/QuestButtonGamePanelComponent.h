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
    void Construct(LevelEvents& levelEvents, GlobalEventManager& events);

private:
    void OnQuestChanged();
    Task<> ShowTutorial(float delaySeconds);
    void StopWaiting();

    Service<const GameLevelController> _levels;
    Service<const QuestsManager> _quests;
    Service<TutorialsController> _tutorials;
    Service<const DialogsManager> _dialogs;
    CancelSource _waiting;
};
