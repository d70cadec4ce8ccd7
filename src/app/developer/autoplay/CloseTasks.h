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

// Closes every tutorial and marks it as seen.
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
    // Taps a tutorial that belongs to no unlocked element, because only a tap ends it. False when none is shown.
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
