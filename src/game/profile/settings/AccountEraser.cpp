#include "game/profile/settings/AccountEraser.h"

#include "bi/BiSettings.h"
#include "engine/app/App.h"
#include "engine/resources/Files.h"
#include "game/account/CloudFailures.h"
#include "game/account/save/FirestoreSyncController.h"
#include "game/analytics/AppAnalytics.h"
#include "services/alarms/Alarms.h"
#include "services/cloud/client/CloudAuth.h"
#include "services/consent/ConsentService.h"

AccountEraser::AccountEraser(
    FirestoreSyncController& cloudSave, CloudAuth& auth, Preferences& preferences, const Files& files,
    Alarms* reminders, IConsentService& consent, App& app, AppAnalytics& analytics)
    : _firestoreSyncController(cloudSave),
      _auth(auth),
      _preferences(preferences),
      _files(files),
      _reminders(reminders),
      _consent(consent),
      _app(app),
      _analytics(analytics)
{
}

Task<bool> AccountEraser::EraseAndQuit()
{
    try
    {
        co_await _firestoreSyncController.DeletePlayerProgress();
    }
    catch (const std::exception&)
    {
        LogCloudFailure(std::current_exception());
        co_return false;
    }
    // The game ends after this frame, whatever goes wrong below.
    _app.RequestQuit();
    _analytics.TrackEventUserAccountDelete();
    // Reports that have not been sent yet. They go before the saved data: if the game is killed in between, the player
    // can still delete the rest.
    _files.Delete(Bi::BiFilePaths::ModuleRootFolderName);
    _preferences.WipeForGood();
    _auth.Forget();
    _consent.Reset();
    if (_reminders)
        _reminders->Forget();
    co_return true;
}
