#include "game/account/save/FirestoreSyncController.h"

#include "base/log/Dbg.h"
#include "base/tasks/WhenEnded.h"
#include "engine/frame/Wait.h"
#include "game/account/AccountPlayerSettings.h"
#include "game/account/CloudFailures.h"
#include "game/account/FirestoreProvider.h"
#include "game/account/save/CompareGames.h"
#include "game/account/save/FirestoreSyncHandler.h"
#include "game/account/save/SaveProgressDialogView.h"
#include "game/account/save/UnsavedProgress.h"
#include "game/account/SyncController.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/dialogs/WarningDialogController.h"
#include "kit/texts/LocalizationUtils.h"
#include "services/cloud/client/CloudConnection.h"

#include <limits>

namespace
{
constexpr std::string_view SyncTag = "[SYNC]";
constexpr double SecondsToNextSync = 30;
// How often to look for unsaved gains. Many gifts and rewards arrive only after their level was saved.
constexpr double SecondsBetweenChecks = 3;
// Unless a save is due here, progress from another device is only taken over after this long without a touch.
constexpr double SecondsToIdle = 5;
constexpr double MaxSecondsOfLastSave = 10;
}

FirestoreSyncController::FirestoreSyncController(
    FirestoreProvider& firestoreProvider, FirestoreSyncHandler& handler, IAccountTeam& team,
    DialogsManager& dialogsManager, AccountPlayerSettings& account, UnsavedProgress& unsaved, InputController& input,
    GlobalEventManager& events, AppAnalytics& analytics, Clocks& clocks, const LocalizationUtils& texts,
    SyncController& requests, CloudConnection& cloud)
    : _firestoreProvider(firestoreProvider),
      _handler(handler),
      _team(team),
      _dialogsManager(dialogsManager),
      _account(account),
      _unsaved(unsaved),
      _events(events),
      _analytics(analytics),
      _clocks(clocks),
      _texts(texts),
      _requests(requests),
      _isProgressSaving(account.FirestoreProgressSaveStatus)
{
    requests.Attach(*this);
    events.OnAppPause.Add(this, &FirestoreSyncController::OnAppPause);
    // Back online, the game syncs immediately: the player may put this device away and continue on another one.
    cloud.StateChanged.Add(this, [](FirestoreSyncController& self) { self._nextLoad = self._nextSave = 0; });
    input.OnTouchEvent.Add(this, [](FirestoreSyncController& self) { self._lastTouch = self._clocks.RealTime(); });
}

std::string FirestoreSyncController::UserId() const
{
    return _firestoreProvider.UserDocumentId();
}

bool FirestoreSyncController::IsAuthenticated() const
{
    return _firestoreProvider.AuthController().IsAuthenticate();
}

void FirestoreSyncController::SetNeedToSave()
{
    _unsaved.MarkProgress();
    if (!_isProgressSaving)
        return;
    _isSaveRequested = true;
    _nextCheck = _nextSave = 0;
}

// The player may continue on another device, so the last gains are saved before the game pauses. On return the copy is
// loaded again, because the other device may have played for days.
void FirestoreSyncController::OnAppPause(bool isPaused)
{
    if (isPaused)
        _nextCheck = 0;
    else if (_handler.IsDocumentReady() && !_isSwitching)
        _handler.UnbindDocument();
}

void FirestoreSyncController::OnLateUpdate()
{
    if (!_isProgressSaving || _isSwitching || _isDeleted || !_work.IsEnded() || !_firestoreProvider.IsInitialize())
        return;
    const double now = _clocks.RealTime();
    if (!_handler.IsDocumentReady())
    {
        // A player whose session has ended is asked to sign in without delay.
        if (now >= _nextLoad || !_firestoreProvider.IsAccountLinked())
            _work = ConnectAndLoadProgress();
        return;
    }
    if (now >= _nextCheck)
    {
        _nextCheck = now + SecondsBetweenChecks;
        _isSaveDue = _handler.HasUnsaved();
    }
    if (_handler.HasCopyChanged())
    {
        if (_isSaveDue || now >= _lastTouch + SecondsToIdle)
            _work = ResolvePlayerProgress();
    }
    else if ((_isSaveDue || _handler.HasForceLoadMark()) && now >= _nextSave)
        _work = SaveProgress();
}

Task<> FirestoreSyncController::ConnectAndLoadProgress()
{
    if (!_firestoreProvider.IsAccountLinked())
    {
        // The sign-in sheet pauses the game, which would freeze the splash screen while it fades out.
        co_await Wait::Seconds(1);
        if (_isSwitching || !_isProgressSaving)
            co_return;
    }
    if (!co_await ConnectFirestore())
    {
        if (_isSwitching)
            co_return;
        // The player is asked once. The settings offer saving again.
        StopSaving();
        co_return ShowSaveProgressToast(_dialogsManager, NotificationDialogType::SyncConnectFail);
    }
    if (!co_await LoadPlayerProgress())
        _nextLoad = _clocks.RealTime() + SecondsToNextSync;
}

Task<bool> FirestoreSyncController::ConnectFirestore()
{
    if (_firestoreProvider.IsAccountLinked())
        co_return _firestoreProvider.IsInitialize();
    if (_firestoreProvider.IsSigningInAnonymously())
        co_await Wait::Until([this] { return !_firestoreProvider.IsSigningInAnonymously(); });
    co_return co_await _firestoreProvider.SignIn();
}

Task<bool> FirestoreSyncController::LoadPlayerProgress()
{
    _handler.Initialize();
    if (!co_await _handler.RequestLoad())
        co_return false;
    co_await ResolvePlayerProgress();
    co_return true;
}

Task<> FirestoreSyncController::ResolvePlayerProgress()
{
    if (!_account.FirestoreProgressSaveStatus || _isDeleted)
        co_return;
    _nextCheck = 0;
    const CopyVerdict verdict = _handler.Compare();
    // A player who is just signing in is asked for an account again, because the cloud refuses to save this one.
    if (verdict == CopyVerdict::AccountIsDeleted && !_isSwitching)
    {
        // Nothing is recorded until the player can be told, so the message is not lost even if the game is killed.
        if (_dialogsManager.IsScreenFree())
            co_await LeaveDeletedAccount();
        co_return;
    }
    if (verdict == CopyVerdict::TakeCopy)
        co_await RestorePlayerProgress();
    else if (_handler.KeepGame() || verdict != CopyVerdict::KeepGame || _isSaveRequested)
    {
        _unsaved.MarkAccount();
        co_await SaveProgress();
        Dbg::Log(SyncTag, "FirestoreSaveComplete");
        _account.IsFirestoreProgressCopy = true;
    }
    _requests.OnGamesCompared();

    try
    {
        co_await _team.SyncSavedTeam();
    }
    catch (const std::exception&)
    {
        LogCloudFailure(std::current_exception());
    }
}

Task<> FirestoreSyncController::RestorePlayerProgress()
{
    _isSaveRequested = _handler.TakeCopy();
    if (_isSaveRequested)
        _unsaved.MarkAccount();
    _events.OnPlayerSettingsRestored(false);
    try
    {
        co_await _handler.RequestUpdate();
    }
    catch (const std::exception&)
    {
        // The next full save also clears the ForceLoad mark. It is not marked as unsaved progress, which could override
        // the progress of another device.
        LogCloudFailure(std::current_exception());
    }
}

Task<> FirestoreSyncController::SaveProgress()
{
    _isSaveRequested = false;
    _nextCheck = 0;
    try
    {
        co_await _handler.RequestSave();
    }
    catch (const std::exception&)
    {
        LogCloudFailure(std::current_exception());
        // Retried by time: the last level of an evening must not stay unsaved until the player finishes another one.
        _nextSave = IsTransientFailure(std::current_exception()) ? _clocks.RealTime() + SecondsToNextSync
                                                                 : std::numeric_limits<double>::infinity();
    }
}

// Saves the latest progress before signing out, because another player may sign in on this device next.
Task<> FirestoreSyncController::AwaitLastSave()
{
    _nextLoad = _nextCheck = _nextSave = 0;
    co_await Wait::Until(
        [this, end = _clocks.RealTime() + MaxSecondsOfLastSave]
        {
            return !_isProgressSaving || _clocks.RealTime() >= end ||
                   (_handler.IsDocumentReady() && _work.IsEnded() && !_handler.HasUnsaved());
        });
}

Task<bool> FirestoreSyncController::SetSavePlayerProgressStatus(bool status)
{
    if (!status && !_isSwitching)
        co_await AwaitLastSave();
    if (std::exchange(_isSwitching, true))
        co_return false;
    const bool oldStatus = _account.FirestoreProgressSaveStatus;
    bool isSwitched = false;
    try
    {
        isSwitched = co_await (status ? SwitchOn() : SwitchOff());
    }
    catch (const std::exception&)
    {
        LogCloudFailure(std::current_exception());
    }
    // The scene may have ended meanwhile.
    if (IsRetired())
        co_return false;
    _isSwitching = false;
    if (!isSwitched)
    {
        _account.FirestoreProgressSaveStatus = oldStatus;
        _handler.UnbindDocument();
        if (!_firestoreProvider.IsSignInCancelled())
            _dialogsManager.ShowNotification(DialogNotificationScreen::DialogScreen)
                .SetupDialog(_texts.LocalizedString("Dialog.NoConnection.Message"));
    }
    co_return isSwitched;
}

Task<bool> FirestoreSyncController::SwitchOn()
{
    if (!co_await ConnectFirestore())
        co_return false;
    _account.FirestoreProgressSaveStatus = true;
    _isDeleted = false;
    if (!IsAuthenticated() || !co_await LoadPlayerProgress())
        co_return false;
    _isProgressSaving = true;
    _analytics.TrackSaveProgressEnabledEvent();
    co_return true;
}

Task<bool> FirestoreSyncController::SwitchOff()
{
    if (!co_await _firestoreProvider.SignOut())
        co_return false;
    StopSaving();
    _analytics.TrackSaveProgressDisabledEvent();
    co_return true;
}

void FirestoreSyncController::StopSaving()
{
    _account.FirestoreProgressSaveStatus = false;
    _isProgressSaving = false;
    _handler.UnbindDocument();
}

// Another device has deleted the account, or this one has, and the answer was lost. The game continues without one.
Task<> FirestoreSyncController::LeaveDeletedAccount()
{
    StopSaving();
    // Without a known account, all purchases follow this game into the next account.
    _account.CopyAccount = "";
    _dialogsManager.ShowDialog<WarningDialogController>().MySetup(
        _texts.LocalizedString("Firestore.SyncDialog.Title"), _texts.LocalizedString("Dialog.DeleteAccount.GameKept"));
    co_await _firestoreProvider.SignOut();
}

Task<> FirestoreSyncController::DeletePlayerProgress()
{
    if (!co_await _team.LeaveSavedTeam())
        throw CloudError(CloudErrorCode::Unavailable, "The team has not been left.");
    if (!_isProgressSaving)
        co_return;
    _isDeleted = true;
    try
    {
        // A save would create the document again.
        co_await WhenEnded(_work);
        co_await _handler.RequestDelete();
    }
    catch (const std::exception&)
    {
        _isDeleted = false;
        _handler.UnbindDocument();
        throw;
    }
}
