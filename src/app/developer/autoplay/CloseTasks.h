#pragma once

#include "app/developer/autoplay/ScreenshotTask.h"

enum class UnLockerUpdateEvent;
class BlackScreen;
class DialogsManager;
class DisableInteractionTask;
class EventMechanicTutorial;
class GameLevelController;
class RewardChestMechanicController;
class TutorialsController;
class UnLockerController;

// Closes every dialog without answering it.
class CloseDialogTask : public ScreenshotTask
{
public:
    explicit CloseDialogTask(const MainGameAutoCompleteConfig& config)
        : ScreenshotTask(config, config.CloseDialogTaskSettings),
          _settings(config.CloseDialogTaskSettings)
    {
    }

    Task<> Execute(CancelToken token) override;

private:
    Task<> CloseDialogs(CancelToken token);
    bool IsDialogAtRest() const;

    const CloseDialogTaskSettings& _settings;
    Service<DialogsManager> _dialogs;
    Service<RewardChestMechanicController> _chests;
    Service<DisableInteractionTask> _interaction;
};

// Closes every tutorial and marks it as seen.
class CloseTutorialsTask : public ScreenshotTask
{
public:
    explicit CloseTutorialsTask(const MainGameAutoCompleteConfig& config)
        : ScreenshotTask(config, config.CloseTutorialsTaskSettings),
          _settings(config.CloseTutorialsTaskSettings)
    {
    }

    Task<> Execute(CancelToken token) override;

private:
    Task<> CloseTutorials(CancelToken token);
    bool IsTutorialWaiting() const;
    // Taps a tutorial that belongs to no unlocked element, because only a tap ends it. False when none is shown.
    bool TryTapTutorial();
    void ConfirmActiveTutorials(UnLockerUpdateEvent event);

    const CloseTutorialsTaskSettings& _settings;
    Service<TutorialsController> _tutorials;
    Service<UnLockerController> _unLocker;
    Service<EventMechanicTutorial> _letterTutorial;
    Service<BlackScreen> _blackScreen;
    Service<GameLevelController> _levels;
    Service<DialogsManager> _dialogs;
    Service<DisableInteractionTask> _interaction;
};
