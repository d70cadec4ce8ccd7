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

// What goes on in the cloud once the two copies have been compared.
class IAccountFollower
{
public:
    virtual ~IAccountFollower() = default;
    // Fails when the cloud does not answer.
    virtual Task<> FollowAccount() = 0;
    // Before the account is deleted. False: try again later.
    virtual Task<bool> LeaveAccount() = 0;
};

// Keeps a copy of the game in the player's account. CompareGames tells which of the two goes on, and a copy that was
// not read is never written over. While the device lies idle it follows what the player does on another one.
class FirestoreSyncController : public Object
{
public:
    FirestoreSyncController(
        FirestoreProvider& firestoreProvider, FirestoreSyncHandler& handler, IAccountFollower& follower,
        DialogsManager& dialogsManager, AccountPlayerSettings& account, UnsavedProgress& unsaved,
        InputController& input, GlobalEventManager& events, AppAnalytics& analytics, Clocks& clocks,
        const LocalizationUtils& texts, SyncController& requests, CloudConnection& cloud);
    ~FirestoreSyncController() override { Retire(); }

    std::string UserId() const;
    // Anonymously, too.
    bool IsAuthenticated() const;

    // While saving is off, it waits for the next sign-in.
    void SetNeedToSave();
    // Begins what is due: a load, a comparison, or a save.
    void OnLateUpdate();

    // On signs in and compares the two copies, off signs out. It never fails: false shows a toast and changes nothing.
    // While one switch runs, another is false without a toast.
    Task<bool> SetSavePlayerProgressStatus(bool status);
    // Leaves the team. When saving is on, it also deletes the account's copy, and no save follows in this run. After a
    // failure saving goes on.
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
    Task<> LeaveGoneAccount();
    void OnAppPause(bool isPaused);

    FirestoreProvider& _firestoreProvider;
    FirestoreSyncHandler& _handler;
    IAccountFollower& _follower;
    DialogsManager& _dialogsManager;
    AccountPlayerSettings& _account;
    UnsavedProgress& _unsaved;
    GlobalEventManager& _events;
    AppAnalytics& _analytics;
    Clocks& _clocks;
    const LocalizationUtils& _texts;
    SyncController& _requests;

    bool _isProgressSaving;
    bool _isSwitching = false;
    bool _isDeleted = false;
    // What has begun by itself: one thing at a time.
    Task<> _work = Task<>::From();
    // A save was asked for since the last one has begun.
    bool _isAskedAgain = false;
    // As of the last look.
    bool _isSaveDue = false;
    // Real times: when what has failed is tried again, when the goods are looked at, and of the last touch.
    double _nextLoad = 0;
    double _nextSave = 0;
    double _nextLook = 0;
    double _lastTouch = 0;
};
