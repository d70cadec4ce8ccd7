#pragma once

#include "base/tasks/Task.h"

#include <string>

class AccountPlayerSettings;
class AppAnalytics;
class Clocks;
class DialogsManager;
class FirestoreProvider;
class FirestoreSyncHandler;
class GlobalEventManager;
class LocalizationUtils;
class PlayerSettings;
class SyncController;
class TeamsPlayerSettings;
struct TeamSnapshot;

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

// Keeps a copy of the game in the player's account. Of the two the one with more levels wins, and a copy that was not
// read is never written over.
class FirestoreSyncController : public Object
{
public:
    FirestoreSyncController(
        FirestoreProvider& firestoreProvider, FirestoreSyncHandler& handler, IAccountFollower& follower,
        DialogsManager& dialogsManager, PlayerSettings& player, AccountPlayerSettings& account,
        TeamsPlayerSettings& teams, GlobalEventManager& events, AppAnalytics& analytics, Clocks& clocks,
        const LocalizationUtils& texts, SyncController& requests);
    ~FirestoreSyncController() override { Retire(); }

    std::string UserId() const;
    // Anonymously, too.
    bool IsAuthenticated() const;

    // While saving is off or nobody is signed in, it takes an earlier request back.
    void SetNeedToSave();
    // Begins what is due: the first load, or a save that was asked for.
    void OnLateUpdate();

    // On signs in and compares the two copies, off signs out. It never fails: false shows a toast and changes nothing.
    // While one switch runs, another is false without a toast.
    Task<bool> SetSavePlayerProgressStatus(bool status);
    // Deletes the account's copy when saving is on; no save follows in this run. After a failure saving goes on.
    Task<> DeletePlayerProgress();

private:
    Task<> ConnectAndLoadProgress();
    Task<bool> ConnectFirestore();
    Task<bool> LoadPlayerProgress();
    Task<> ResolvePlayerProgress();
    Task<> RestorePlayerProgress(TeamSnapshot team);
    // A failure is logged.
    Task<> SaveProgress();
    Task<bool> SwitchOn();
    Task<bool> SwitchOff();
    void StopSaving();
    void OnAppPause(bool isPaused);
    // Another device has saved at the same level, and nothing here waits.
    bool IsOvertaken() const;
    void NoteCopy();

    FirestoreProvider& _firestoreProvider;
    FirestoreSyncHandler& _handler;
    IAccountFollower& _follower;
    DialogsManager& _dialogsManager;
    PlayerSettings& _player;
    AccountPlayerSettings& _account;
    TeamsPlayerSettings& _teams;
    GlobalEventManager& _events;
    AppAnalytics& _analytics;
    Clocks& _clocks;
    const LocalizationUtils& _texts;

    bool _isProgressSaving;
    bool _needSave = false;
    bool _isSwitching = false;
    bool _isDeleted = false;
    Task<> _loadTask = Task<>::From();
    Task<> _saveTask = Task<>::From();
    // Real times at which what has failed is tried again.
    double _nextLoad = 0;
    std::optional<double> _nextSave;
};
