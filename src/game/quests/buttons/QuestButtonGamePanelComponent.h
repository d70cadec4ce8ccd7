#pragma once

#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"

class DialogsManager;
class GameLevelController;
class GlobalEventManager;
class LevelEvents;
class QuestsManager;
class TutorialsController;

// Shows the quest button in a level and its tutorial when a reward becomes ready, but never over the end of a level.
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
