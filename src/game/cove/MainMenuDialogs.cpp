#include "game/cove/MainMenuDialogs.h"

#include "engine/frame/Wait.h"
#include "game/connection/CheckInternetConnectionDialogController.h"
#include "game/daily/starday/DailyMechanicsController.h"
#include "game/daily/starday/dialog/DailyMechanicTutorialDialogController.h"
#include "game/progress/DailySessionCounterService.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/dialogs/DialogsManager.h"
#include "services/cloud/transports/CloudTransport.h"

MainMenuDialogs::MainMenuDialogs(
    DialogsQueueController& queue, MainMenuDialogOpener& opener, MainMenuDialogsRemoteConfig& config,
    const RemoteConfigService& values, const SoftLaunchController& gates, DailySessionCounterService& sessions,
    DialogsManager& dialogs, DailyMechanicsController& dailyMechanics, DailyMechanicPlayerSettings& dailyTutorials,
    const CloudTransport& cloud)
    : _queue(queue),
      _opener(opener),
      _config(config),
      _values(values),
      _gates(gates),
      _sessions(sessions),
      _dialogs(dialogs),
      _dailyMechanics(dailyMechanics),
      _dailyTutorials(dailyTutorials),
      _cloud(cloud)
{
    sessions.OnDateChanged.Add(this, &MainMenuDialogs::OnDateChanged);
    dailyMechanics.OnMechanicActivated.Add(this, &MainMenuDialogs::AddDailyMechanicTutorialWithHighPriority);
    AwaitForeignServer();
}

void MainMenuDialogs::InitMainMenuDialogs()
{
    SetupStartQueue();
    _queue.AddActionWithHighPriority(
        DialogsPlacement::MainMenu,
        {this, [](MainMenuDialogs& self) { self._queue.ShowNextDialog(DialogsPlacement::MainMenu); }});
}

void MainMenuDialogs::SetupStartQueue()
{
    if (!_currentSessionQueueShown)
        return SetupFullQueue();
    if (_gates.IsUnlocked(SoftLaunchMechanicType::CalendarNew) || !_values.IsShowCalendarOnFirstMainMenuShow())
        Add(&MainMenuDialogOpener::ShowCalendarRewardDialog);
    Add(&MainMenuDialogOpener::ShowCustomDialog);
}

void MainMenuDialogs::SetupFullQueue()
{
    // Called before the flag below is set, because it may begin a new day, which resets that flag.
    const int session = _sessions.SessionNumber();
    const bool isCalendarNew = _gates.IsUnlocked(SoftLaunchMechanicType::CalendarNew);
    Add(&MainMenuDialogOpener::ShowOpenByNotificationDialog);
    if (isCalendarNew || (session == 1 && _values.IsShowCalendarOnFirstMainMenuShow()))
        Add(&MainMenuDialogOpener::ShowCalendarRewardDialog);
    if (session == 1)
        Add(&MainMenuDialogOpener::ShowPromotionDialog);
    Add(&MainMenuDialogOpener::ShowFakeContestDialog);
    Add(&MainMenuDialogOpener::ShowCustomDialog);
    if (const MainMenuDialogOpener::OpenFunction open = FindDialogOfSession(session))
        Add(open);
    _currentSessionQueueShown = true;
}

MainMenuDialogOpener::OpenFunction MainMenuDialogs::FindDialogOfSession(int session) const
{
    const auto types = _config.GetConfigDataAsEnumArray();
    return types.empty() || session < 1
               ? nullptr
               : MainMenuDialogOpener::FindOpenFunction(types[size_t(session - 1) % types.size()]);
}

void MainMenuDialogs::AddDailyMechanicTutorialWithHighPriority()
{
    _queue.AddDialogWithHighPriority(
        DialogsPlacement::MainMenu, this, &MainMenuDialogs::ShowDailyMechanicTutorialDialog);
}

void MainMenuDialogs::ShowDailyMechanicTutorialDialog()
{
    const DailyMechanicType mechanic = _dailyMechanics.CurrentMechanic();
    if (mechanic != DailyMechanicType::None && _dailyMechanics.IsUnlock(mechanic) &&
        _dailyTutorials.IsShowDialogTutorial(mechanic))
        _dialogs.ShowDialog<DailyMechanicTutorialDialogController>();
}

Task<> MainMenuDialogs::AwaitForeignServer()
{
    co_await Wait::Until([this] { return _cloud.IsServerForeign; });
    _queue.AddDialogWithHighPriority(DialogsPlacement::MainMenu, this, &MainMenuDialogs::ShowForeignServerDialog);
}

void MainMenuDialogs::ShowForeignServerDialog()
{
    // The right server may have come back during a level.
    if (!_cloud.IsServerForeign)
        return void(AwaitForeignServer());
    _dialogs.ShowDialog<CheckInternetConnectionDialogController>().SetText(
        "Dialog.CheckInternet.Title", "Dialog.CheckInternet.ForeignServer");
}
