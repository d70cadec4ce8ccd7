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

// Takes every dialog away unanswered.
class CloseDialogTask : public ScreenshotTask
{
public:
    CloseDialogTask(
        const MainGameAutoCompleteConfig& config, DialogsManager& dialogs, RewardChestMechanicController& chests,
        DisableInteractionTask& interaction);

    Task<> Execute(CancelToken token) override;

private:
    Task<> CloseDialogs(CancelToken token);
    bool IsDialogAtRest() const;

    const CloseDialogTaskSettings& _settings;
    DialogsManager& _dialogs;
    RewardChestMechanicController& _chests;
    DisableInteractionTask& _interaction;
};

// Takes every tutorial away, and marks it as seen.
class CloseTutorialsTask : public ScreenshotTask
{
public:
    CloseTutorialsTask(
        const MainGameAutoCompleteConfig& config, TutorialsController& tutorials, UnLockerController& unLocker,
        EventMechanicTutorial& letterTutorial, BlackScreen& blackScreen, GameLevelController& levels,
        DialogsManager& dialogs, DisableInteractionTask& interaction);

    Task<> Execute(CancelToken token) override;

private:
    Task<> CloseTutorials(CancelToken token);
    bool IsTutorialWaiting() const;
    // Those that belong to no unlocked element end by a tap. False when none of them is shown.
    bool TryTapTutorial();
    void ConfirmActiveTutorials(UnLockerUpdateEvent event);

    const CloseTutorialsTaskSettings& _settings;
    TutorialsController& _tutorials;
    UnLockerController& _unLocker;
    EventMechanicTutorial& _letterTutorial;
    BlackScreen& _blackScreen;
    GameLevelController& _levels;
    DialogsManager& _dialogs;
    DisableInteractionTask& _interaction;
};
