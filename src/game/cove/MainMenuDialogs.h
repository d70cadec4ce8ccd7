#pragma once

#include "game/cove/MainMenuOffers.h"
#include "game/placements/DialogsQueueController.h"

class DailyMechanicPlayerSettings;
class DailyMechanicsController;
class DailySessionCounterService;
class RemoteConfigService;

// Greets the player on the main menu: everything that is due at the first time of a day or run, little later on.
class MainMenuDialogs : public Object
{
public:
    MainMenuDialogs(
        DialogsQueueController& queue, MainMenuOffers& offers, MainMenuDialogsRemoteConfig& config,
        const RemoteConfigService& values, const SoftLaunchController& gates, DailySessionCounterService& sessions,
        DialogsManager& dialogs, DailyMechanicsController& dailyMechanics, DailyMechanicPlayerSettings& dailyTutorials);

    // Each time the main menu is shown. Opens the first dialog at once.
    void InitMainMenuDialogs();
    // When a new rule of the day begins: explains it.
    void AddDailyMechanicTutorialWithHighPriority();

private:
    void SetupStartQueue();
    void SetupFullQueue();
    void Add(MainMenuOffers::Offer offer) { _queue.AddDialog(DialogsPlacement::MainMenu, &_offers, offer); }
    // The list of the configuration is walked through, one entry in each session of a day.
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
