#pragma once

#include "base/objects/Object.h"
#include "base/tasks/Task.h"

class App;
class AppAnalytics;
class FirestoreSyncController;
class IAuthService;
class IScheduledNotifications;
class Preferences;

// Makes the next start that of a new player.
class AccountEraser : public Object
{
public:
    AccountEraser(
        FirestoreSyncController& cloudSave, IAuthService& auth, Preferences& preferences,
        IScheduledNotifications* reminders, App& app, AppAnalytics& analytics);

    // The copy in the cloud goes first. False when that fails: then nothing is lost, and the game goes on.
    Task<bool> EraseAndQuit();

private:
    FirestoreSyncController& _firestoreSyncController;
    IAuthService& _auth;
    Preferences& _preferences;
    IScheduledNotifications* _reminders;
    App& _app;
    AppAnalytics& _analytics;
};
