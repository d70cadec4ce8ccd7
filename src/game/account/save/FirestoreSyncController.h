#pragma once

#include "base/tasks/Task.h"

#include <string>

class AccountPlayerSettings;
class AppAnalytics;
class Clocks;
class CloudConnection;
class DialogsManager;
class FirestoreProvider;
class FirestoreSyncHandler;
class GlobalEventManager;
class InputController;
class LocalizationUtils;
class SyncController;
class UnsavedProgress;

// Implemented by the teams, which have to follow the player's account.
class IAccountTeam
{
public:
    virtual ~IAccountTeam() = default;
    // Called after this game and the copy have been compared. Fails when the cloud does not answer.
    virtual Task<> SyncSavedTeam() = 0;
    // Called before the account is deleted. Returns false if the player has to try again later.
    virtual Task<bool> LeaveSavedTeam() = 0;
};

// Keeps a copy of the game in the player's account. CompareGames decides which of the two is kept, and a copy is never
// overwritten before it was read. While the device is idle, it takes over progress from other devices.
class FirestoreSyncController : public Object
{
public:
    FirestoreSyncController(
        FirestoreProvider& firestoreProvider, FirestoreSyncHandler& handler, IAccountTeam& team,
        DialogsManager& dialogsManager, AccountPlayerSettings& account, UnsavedProgress& unsaved,
        InputController& input, GlobalEventManager& events, AppAnalytics& analytics, Clocks& clocks,
        const LocalizationUtils& texts, SyncController& requests, CloudConnection& cloud);
    ~FirestoreSyncController() override { Retire(); }

    std::string UserId() const;
    // Also true for an anonymous user.
    bool IsAuthenticated() const;

    // While saving is off, the request is remembered until the next sign-in.
    void SetNeedToSave();
    // Begins what is due: a load, a comparison, or a save.
    void OnLateUpdate();

    // Switching on signs in and compares the two games; switching off signs out. A failure changes nothing, shows a
    // toast and returns false. While another call is running, or if the player cancels, it only returns false.
    Task<bool> SetSavePlayerProgressStatus(bool status);
    // Leaves the team. If saving is on, it also deletes the account, and nothing is saved again in this run.
    // After a failure saving continues, if the account is still there.
    Task<> DeletePlayerProgress();

private:
    Task<> ConnectAndLoadProgress();
    Task<bool> ConnectFirestore();
    Task<bool> LoadPlayerProgress();
    Task<> ResolvePlayerProgress();
    Task<> RestorePlayerProgress();
    // A failure is logged.
    Task<> SaveProgress();
    Task<> AwaitLastSave();
    Task<bool> SwitchOn();
    Task<bool> SwitchOff();
    void StopSaving();
    Task<> LeaveDeletedAccount();
    void OnAppPause(bool isPaused);

    FirestoreProvider& _firestoreProvider;
    FirestoreSyncHandler& _handler;
    IAccountTeam& _team;
    DialogsManager& _dialogsManager;
    AccountPlayerSettings& _account;
    UnsavedProgress& _unsaved;
    GlobalEventManager& _events;
    AppAnalytics& _analytics;
    Clocks& _clocks;
    const LocalizationUtils& _texts;
    SyncController& _requests;

    // Like FirestoreProgressSaveStatus, except that switching on counts only after the first comparison.
    bool _isProgressSaving;
    bool _isSwitching = false;
    bool _isDeleted = false;
    // The load, comparison or save that OnLateUpdate has started. Only one runs at a time.
    Task<> _work = Task<>::From();
    // A save was requested after the last one had started.
    bool _isSaveRequested = false;
    // Whether there was unsaved progress at the last check.
    bool _isSaveDue = false;
    // In seconds of real time: when to retry a load or a save, when to look for unsaved progress, and the last touch.
    double _nextLoad = 0;
    double _nextSave = 0;
    double _nextCheck = 0;
    double _lastTouch = 0;
};
