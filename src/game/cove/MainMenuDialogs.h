#pragma once

#include "game/cove/MainMenuDialogOpener.h"
#include "game/placements/DialogsQueueController.h"

class CloudTransport;
class DailyMechanicPlayerSettings;
class DailyMechanicsController;
class DailySessionCounterService;
class RemoteConfigService;

// Opens the dialogs that greet the player on the main menu: all that are due on the first visit of a day or run, only a
// few on later visits.
class MainMenuDialogs : public Object
{
public:
    MainMenuDialogs(
        DialogsQueueController& queue, MainMenuDialogOpener& opener, MainMenuDialogsRemoteConfig& config,
        const RemoteConfigService& values, const SoftLaunchController& gates, DailySessionCounterService& sessions,
        DialogsManager& dialogs, DailyMechanicsController& dailyMechanics, DailyMechanicPlayerSettings& dailyTutorials,
        const CloudTransport& cloud);

    // Call each time the main menu is shown. Opens the first dialog at once.
    void InitMainMenuDialogs();
    // Explains the new rule of the day when it begins.
    void AddDailyMechanicTutorialWithHighPriority();

private:
    void SetupStartQueue();
    void SetupFullQueue();
    void Add(MainMenuDialogOpener::OpenFunction open) { _queue.AddDialog(DialogsPlacement::MainMenu, &_opener, open); }
    // Each session of a day takes the next entry of the configured list, which starts over at its end.
    MainMenuDialogOpener::OpenFunction FindDialogOfSession(int session) const;
    void ShowDailyMechanicTutorialDialog();
    // Tells the player once in each run that another server answers in place of the one that they joined.
    Task<> AwaitForeignServer();
    void ShowForeignServerDialog();
    void OnDateChanged(int localDays) { _currentSessionQueueShown &= localDays <= 0; }

    DialogsQueueController& _queue;
    MainMenuDialogOpener& _opener;
    const MainMenuDialogsRemoteConfig& _config;
    const RemoteConfigService& _values;
    const SoftLaunchController& _gates;
    DailySessionCounterService& _sessions;
    DialogsManager& _dialogs;
    DailyMechanicsController& _dailyMechanics;
    DailyMechanicPlayerSettings& _dailyTutorials;
    const CloudTransport& _cloud;
    bool _currentSessionQueueShown = false;
};
