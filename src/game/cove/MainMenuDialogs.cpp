#include "game/cove/MainMenuDialogs.h"

#include "game/daily/starday/DailyMechanicsController.h"
#include "game/daily/starday/dialog/DailyMechanicTutorialDialogController.h"
#include "game/progress/DailySessionCounterService.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/dialogs/DialogsManager.h"

MainMenuDialogs::MainMenuDialogs(
    DialogsQueueController& queue, MainMenuOffers& offers, MainMenuDialogsRemoteConfig& config,
    const RemoteConfigService& values, const SoftLaunchController& gates, DailySessionCounterService& sessions,
    DialogsManager& dialogs, DailyMechanicsController& dailyMechanics, DailyMechanicPlayerSettings& dailyTutorials)
    : _queue(queue),
      _offers(offers),
      _config(config),
      _values(values),
      _gates(gates),
      _sessions(sessions),
      _dialogs(dialogs),
      _dailyMechanics(dailyMechanics),
      _dailyTutorials(dailyTutorials)
{
    sessions.OnDateChanged.Add(this, &MainMenuDialogs::OnDateChanged);
    dailyMechanics.OnMechanicActivated.Add(this, &MainMenuDialogs::AddDailyMechanicTutorialWithHighPriority);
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
        Add(&MainMenuOffers::ShowCalendarRewardDialog);
    Add(&MainMenuOffers::ShowCustomDialog);
}

void MainMenuDialogs::SetupFullQueue()
{
    // Called before the flag below is set, because it may begin a new day, which resets that flag.
    const int session = _sessions.SessionNumber();
    const bool isCalendarNew = _gates.IsUnlocked(SoftLaunchMechanicType::CalendarNew);
    Add(&MainMenuOffers::ShowOpenByNotificationDialog);
    if (isCalendarNew || (session == 1 && _values.IsShowCalendarOnFirstMainMenuShow()))
        Add(&MainMenuOffers::ShowCalendarRewardDialog);
    if (session == 1)
        Add(&MainMenuOffers::ShowPromotionDialog);
    Add(&MainMenuOffers::ShowFakeContestDialog);
    Add(&MainMenuOffers::ShowCustomDialog);
    if (const MainMenuOffers::Offer offer = OfferOfSession(session))
        Add(offer);
    _currentSessionQueueShown = true;
}

MainMenuOffers::Offer MainMenuDialogs::OfferOfSession(int session) const
{
    const auto types = _config.GetConfigDataAsEnumArray();
    return types.empty() || session < 1 ? nullptr : MainMenuOffers::OfferOf(types[size_t(session - 1) % types.size()]);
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
