#pragma once

#include "game/cove/MainMenuOffers.h"
#include "game/placements/DialogsQueueController.h"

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
        DialogsQueueController& queue, MainMenuOffers& offers, MainMenuDialogsRemoteConfig& config,
        const RemoteConfigService& values, const SoftLaunchController& gates, DailySessionCounterService& sessions,
        DialogsManager& dialogs, DailyMechanicsController& dailyMechanics, DailyMechanicPlayerSettings& dailyTutorials);

    // Call each time the main menu is shown. Opens the first dialog at once.
    void InitMainMenuDialogs();
    // Explains the new rule of the day when it begins.
    void AddDailyMechanicTutorialWithHighPriority();

private:
    void SetupStartQueue();
    void SetupFullQueue();
    void Add(MainMenuOffers::Offer offer) { _queue.AddDialog(DialogsPlacement::MainMenu, &_offers, offer); }
    // Each session of a day takes the next entry of the configured list, which starts over at its end.
    MainMenuOffers::Offer OfferOfSession(int session) const;
    void ShowDailyMechanicTutorialDialog();
    void OnDateChanged(int localDays) { _currentSessionQueueShown &= localDays <= 0; }

    DialogsQueueController& _queue;
    MainMenuOffers& _offers;
    const MainMenuDialogsRemoteConfig& _config;
    const RemoteConfigService& _values;
    const SoftLaunchController& _gates;
    DailySessionCounterService& _sessions;
    DialogsManager& _dialogs;
    DailyMechanicsController& _dailyMechanics;
    DailyMechanicPlayerSettings& _dailyTutorials;
    bool _currentSessionQueueShown = false;
};
