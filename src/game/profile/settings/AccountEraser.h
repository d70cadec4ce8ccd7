#pragma once

#include "base/objects/Object.h"
#include "base/tasks/Task.h"

class Alarms;
class App;
class AppAnalytics;
class CloudAuth;
class Files;
class FirestoreSyncController;
class IConsentService;
class Preferences;

// Makes the next start that of a new player.
class AccountEraser : public Object
{
public:
    AccountEraser(
        FirestoreSyncController& cloudSave, CloudAuth& auth, Preferences& preferences, const Files& files,
        Alarms* reminders, IConsentService& consent, App& app, AppAnalytics& analytics);

    // Deletes the copy in the cloud first. Returns false if that fails: nothing is lost then, and the game continues.
    Task<bool> EraseAndQuit();

private:
    FirestoreSyncController& _firestoreSyncController;
    CloudAuth& _auth;
    Preferences& _preferences;
    const Files& _files;
    Alarms* _reminders;
    IConsentService& _consent;
    App& _app;
    AppAnalytics& _analytics;
};
