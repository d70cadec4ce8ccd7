#include "game/account/save/FirestoreSyncController.h"

#include "base/log/Dbg.h"
#include "engine/frame/Wait.h"
#include "game/account/AccountPlayerSettings.h"
#include "game/account/CloudFailures.h"
#include "game/account/FirestoreProvider.h"
#include "game/account/save/FirestoreGameStateDocument.h"
#include "game/account/save/FirestoreSyncHandler.h"
#include "game/account/SyncController.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
constexpr std::string_view SyncTag = "[SYNC]";
constexpr double SecondsToNextSync = 30;

// Levels in a language that this game lacks cannot be restored. Counted, they would keep the copy ahead for ever, and
// each start would take back what was done since the last save. A device without progress has nothing to lose.
bool IsNewer(const TeamSnapshot& a, const TeamSnapshot& b)
{
    return a.LastLeaveTime.Utc != b.LastLeaveTime.Utc ? a.LastLeaveTime.Utc > b.LastLeaveTime.Utc : b.TeamID.empty();
}

int64_t ScoreToCompare(const FirestoreGameStateDocument& copy, const GeneralSettingsSnapshot& local)
{
    int64_t score = copy.GetScore();
    if (copy.GeneralSettings && local.GetScore() > 0)
        for (const auto& [locale, count] : copy.GeneralSettings->Levels)
            if (!local.Levels.Find(locale))
                score -= count;
    return score;
}
}

FirestoreSyncController::FirestoreSyncController(
    FirestoreProvider& firestoreProvider, FirestoreSyncHandler& handler, IAccountFollower& follower,
    DialogsManager& dialogsManager, PlayerSettings& player, AccountPlayerSettings& account, TeamsPlayerSettings& teams,
    GlobalEventManager& events, AppAnalytics& analytics, Clocks& clocks, const LocalizationUtils& texts,
    SyncController& requests)
    : _firestoreProvider(firestoreProvider),
      _handler(handler),
      _follower(follower),
      _dialogsManager(dialogsManager),
      _player(player),
      _account(account),
      _teams(teams),
      _events(events),
      _analytics(analytics),
      _clocks(clocks),
      _texts(texts),
      _isProgressSaving(account.FirestoreProgressSaveStatus)
{
    requests.Attach(*this);
    events.OnAppPause.Add(this, &FirestoreSyncController::OnAppPause);
}

void FirestoreSyncController::SetNeedToSave()
{
    _needSave = IsAuthenticated() && _isProgressSaving;
    _account.IsCloudCopyBehind = true;
}

// Another device may have played meanwhile, for days.
void FirestoreSyncController::OnAppPause(bool isPaused)
{
    if (!isPaused && _saveTask.IsEnded() && _loadTask.IsEnded() && !_isSwitching)
        _handler.Forget();
}

bool FirestoreSyncController::IsOvertaken() const
{
    return !_account.IsCloudCopyBehind && _account.CloudCopyRevision != 0 &&
           _handler.Document()->Revision() != _account.CloudCopyRevision;
}

void FirestoreSyncController::NoteCopy()
{
    if (_handler.Document())
        _account.CloudCopyRevision = _handler.Document()->Revision();
    _account.CloudCopyCoins = _player.CoinsCount;
    _account.IsCloudCopyBehind = _needSave;
}

std::string FirestoreSyncController::UserId() const
{
    return _firestoreProvider.UserDocumentId();
}

bool FirestoreSyncController::IsAuthenticated() const
{
    return _firestoreProvider.AuthController().IsAuthenticate();
}

void FirestoreSyncController::OnLateUpdate()
{
    if (!_isProgressSaving || _isSwitching || _isDeleted || !_firestoreProvider.IsInitialize())
        return;
    const double now = _clocks.RealTime();
    if (!_handler.IsRead())
    {
        // Whoever has lost his session is asked at once.
        if (_loadTask.IsEnded() && (now >= _nextLoad || !_firestoreProvider.IsAccountLinked()))
            _loadTask = ConnectAndLoadProgress();
    }
    else if ((_needSave || (_nextSave && now >= *_nextSave)) && _saveTask.IsEnded())
        _saveTask = SaveProgress();
    // Many gifts and rewards come after the save of their level.
    else if (
        _account.CloudCopyRevision != 0 && !_account.IsCloudCopyBehind &&
        _account.CloudCopyCoins.Get() != _player.CoinsCount.Get())
    {
        _account.IsCloudCopyBehind = true;
        _nextSave = now + 3;
    }
}

Task<> FirestoreSyncController::ConnectAndLoadProgress()
{
    if (!_firestoreProvider.IsAccountLinked())
    {
        // The sheet stops the game, and should not find the splash screen half gone.
        co_await Wait::Seconds(1);
        if (_isSwitching || !_isProgressSaving)
            co_return;
    }
    if (!co_await ConnectFirestore())
    {
        // The player is asked once. The settings offer saving again.
        if (!_isSwitching)
            StopSaving();
        co_return;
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
    const GeneralSettingsSnapshot local = _player.GetSnapshot();
    const int64_t localScore = local.GetScore();
    const int64_t cloudScore = ScoreToCompare(*_handler.Document(), local);
    if (_handler.IsDeleted() && _account.CloudCopyRevision != 0)
        co_return StopSaving();
    // A team belongs to the account, whichever game wins. The later change of it holds.
    const TeamSnapshot team = _handler.Document()->Team.value_or(TeamSnapshot());
    const bool isTeamNewerHere =
        !_handler.Document()->Team || (_account.CloudCopyRevision != 0 && IsNewer(_teams.GetSnapshot(), team));
    const TeamSnapshot newestTeam = isTeamNewerHere ? _teams.GetSnapshot() : team;
    _teams.SetSnapshot(newestTeam);
    if (localScore < cloudScore || _handler.Document()->ForceLoad || (localScore == cloudScore && IsOvertaken()))
        co_await RestorePlayerProgress(newestTeam);
    else if (
        _handler.Keep() | (localScore != cloudScore) | (_account.CloudCopyRevision != 0 && _account.IsCloudCopyBehind))
    {
        if (_saveTask.IsEnded())
            co_await (_saveTask = SaveProgress());
        else
            _needSave = true;
        Dbg::Log(SyncTag, "FirestoreSaveComplete");
        _account.IsFirestoreProgressCopy = true;
    }

    try
    {
        co_await _follower.FollowAccount();
    }
    catch (const std::exception&)
    {
        LogCloudFailure(std::current_exception());
    }
}

Task<> FirestoreSyncController::RestorePlayerProgress(TeamSnapshot team)
{
    _needSave |= _handler.Restore();
    _teams.SetSnapshot(team);
    NoteCopy();
    _events.OnPlayerSettingsRestored(false);
    Json fields = Json::Object();
    fields.Set(FirestoreGameStateDocument::ForceLoadFieldName, false);
    fields.Set(FirestoreGameStateDocument::NoAdsFieldName, _player.NoAds());
    try
    {
        co_await _handler.UpdateFields(std::move(fields));
        NoteCopy();
    }
    catch (const std::exception&)
    {
        // Else a forced load would come again at the next start, and take back all that is played until then.
        LogCloudFailure(std::current_exception());
        _needSave = true;
    }
}

Task<> FirestoreSyncController::SaveProgress()
{
    _needSave = false;
    _nextSave.reset();
    try
    {
        if (!co_await _handler.RequestSave())
        {
            // Another device has saved meanwhile. The next update reads that, and the two are compared again.
            _handler.Forget();
            _needSave = true;
        }
        NoteCopy();
    }
    catch (const std::exception&)
    {
        LogCloudFailure(std::current_exception());
        // The last level of an evening must not wait for the next one.
        if (IsPassingFailure(std::current_exception()))
            _nextSave = _clocks.RealTime() + SecondsToNextSync;
    }
}

Task<bool> FirestoreSyncController::SetSavePlayerProgressStatus(bool status)
{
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
    _account.CloudCopyRevision = 0;
    _isProgressSaving = false;
    _needSave = false;
    _nextSave.reset();
}

Task<> FirestoreSyncController::DeletePlayerProgress()
{
    if (!co_await _follower.LeaveAccount())
        throw CloudError(CloudErrorCode::Unavailable, "The team has not been left.");
    if (!_isProgressSaving)
        co_return;
    _isDeleted = true;
    try
    {
        // It would create the document again.
        co_await _saveTask;
        co_await _handler.RequestDelete();
        _needSave = false;
    }
    catch (const std::exception&)
    {
        // It may have been deleted all the same, or a comparison was left out for it.
        _isDeleted = false;
        _handler.Forget();
        throw;
    }
}
