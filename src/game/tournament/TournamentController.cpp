#include "game/tournament/TournamentController.h"

#include "base/log/Dbg.h"
#include "engine/frame/Wait.h"
#include "game/account/FirestoreProvider.h"
#include "game/account/SyncController.h"
#include "game/levels/unlocking/UnLockElementType.h"
#include "game/tournament/TournamentGameConfig.h"
#include "kit/application/FirebaseProvider.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/PlayerSettings.h"
#include "services/device/InternetConnectionInfoService.h"

TournamentController::TournamentController(
    TournamentServices& services, FirestoreProvider& accounts, FirebaseProvider& firebase,
    InternetConnectionInfoService& internet, PlayerSettings& player, SyncController& sync, GlobalEventManager& events)
    : _services(services),
      _accounts(accounts),
      _firebase(firebase),
      _internet(internet),
      _player(player),
      _sync(sync),
      _connection(std::make_shared<TournamentConnection>(services, accounts))
{
    services.Realtime.OnConnectionStatusChangedEvent.Add(this, &TournamentController::UpdateState);
    firebase.Initialized.Add(this, &TournamentController::UpdateState);
    events.OnLocaleChanged.Add(this, &TournamentController::UpdateState);
    events.OnPlayerSettingsRestored.Add(this, &TournamentController::OnPlayerSettingsRestored);
    events.OnRemoteDataFetched.Add(this, &TournamentController::ReconnectIfRootChanged);
    sync.OnGamesCompared.Add(this, &TournamentController::ReconnectIfUserChanged);
}

TournamentStateType TournamentController::FindState() const
{
    using enum TournamentStateType;
    const TournamentConnection& connection = *_connection;
    if (!_internet.IsConnected())
        return NoInternet;
    if (!_isEnabled || !_firebase.IsDependenciesAvailable() ||
        !_player.IsGameElementUnLock(EnumName(UnLockElementType::Tournament)))
        return Unknown;
    if (!connection.IsWeekConnected || !connection.Settings->Snapshot->IsEnabled)
        return ComingSoon;
    if (!connection.IsUserConnected)
        return _services.Saved.IsTutorialShown ? ComingSoon : Inactive;
    if (connection.Week->Meta.IsFinished)
        return connection.UserProvider->IsPrizeTaken() ? ComingSoon : Finished;
    return _services.Saved.IsTutorialShown ? Active : Inactive;
}

void TournamentController::UpdateState()
{
    const TournamentStateType state = FindState();
    // Between two weeks, all screens say how long it is until the next one, even if the prize is not known yet.
    const bool isConnecting =
        state == TournamentStateType::ComingSoon && _connection->IsConnecting() && !TimeTillNextWeek();
    const bool wasConnecting = std::exchange(_isConnecting, isConnecting);
    if (std::exchange(_state, state) != state || wasConnecting != isConnecting)
        OnStateChangedEvent(state);
}

void TournamentController::SoftLaunchMechanicEnabledChange(bool isEnabled)
{
    if (std::exchange(_isEnabled, isEnabled) == isEnabled)
        return;
    ResetProviders();
    if (isEnabled)
        _connection->ConnectSettingsAsync();
}

void TournamentController::ResetProviders()
{
    _connection->Close();
    FreeLater(std::exchange(_connection, std::make_shared<TournamentConnection>(_services, _accounts)));
    _connection->OnChanged.Add(this, &TournamentController::UpdateState);
    _connection->OnRoomInitialized.Add(this, &TournamentController::OnRoomInitialized);
    _connection->OnNextWeek.Add(this, &TournamentController::SwitchToNextWeek);
    _connection->OnUserDenied.Add(this, &TournamentController::OnUserDenied);
    _connection->OnRoomLeft.Add(this, &TournamentController::Reconnect);
    _root = _services.Paths.GetRootNodeName();
    OnProvidersResetEvent();
    UpdateState();
}

// Keeps a closed connection alive until the next frame, because it is usually still running the call that has closed
// it.
Task<> TournamentController::FreeLater(std::shared_ptr<TournamentConnection> closed)
{
    co_await Wait::NextFrame();
    closed.reset();
}

void TournamentController::Reconnect()
{
    const bool isRoomRequested = _connection->IsRoomRequested();
    ResetProviders();
    _connection->ConnectSettingsAsync();
    if (isRoomRequested)
        InitializeRoomAsync();
}

void TournamentController::SwitchToNextWeek(const std::string& newCurrentWeek)
{
    _services.Saved.CurrentWeek = newCurrentWeek;
    OnSwitchToNextWeekEvent();
    Reconnect();
}

// An operator may have started another tournament. The old one can no longer be read then.
void TournamentController::ReconnectIfRootChanged()
{
    if (_isEnabled && _root != _services.Paths.GetRootNodeName())
        Reconnect();
}

// The saved id belongs to a lost session. The player goes on with the id of the current account.
void TournamentController::OnUserDenied()
{
    const std::string own = _accounts.UserDocumentId();
    if (_services.Saved.UserId.Get() == own)
        return Dbg::LogError("[Tournament] The player's record is refused");
    _services.Saved.UserId = own;
    Reconnect();
}

void TournamentController::OnRoomInitialized()
{
    _connection->RoomProvider->OnChangedEvent.Add(this, [](TournamentController& self) { self.OnRoomChangedEvent(); });
    OnRoomInitializedEvent();
}

TournamentTimerController* TournamentController::TimerController() const
{
    return IsWeekConnected() ? _connection->Week->WeekEndTimerController.get() : nullptr;
}

std::optional<TimeSpan> TournamentController::TimeTillNextWeek() const
{
    if (!IsWeekConnected() || !_connection->Week->Meta.IsFinished)
        return std::nullopt;
    const int seconds = TimerController()->TotalSecondsTillNextWeek();
    return seconds < 0 ? std::nullopt : std::optional(TimeSpan::FromSeconds(seconds));
}

bool TournamentController::IsUserLeagueChangeProtected(const std::string& userId) const
{
    return IsUserConnected() && userId == _connection->UserProvider->UserId && User().IsLeagueChangeProtected;
}

Task<> TournamentController::Setup()
{
    co_await Wait::Until([this] { return IsWeekConnected(); });
    UpdateState();
    if (_state != TournamentStateType::Unknown)
        co_await InitializeRoomAsync();
}

void TournamentController::UpdateUserScore(int score)
{
    if (_state != TournamentStateType::Active)
        return;
    _connection->UserProvider->UpdateScore(score);
}

void TournamentController::SetUserScore(int score)
{
    if (_state == TournamentStateType::Active)
        _connection->UserProvider->SetScore(score);
}

TournamentOutcome TournamentController::GetOutcome() const
{
    if (!IsRoomConnected())
        return {};
    const auto describe = [](int league)
    {
        return TournamentOutcome::League{
            LeagueType(league), TournamentGameConfig::GetTrophySprite(league),
            TournamentGameConfig::GetFullPrizeName(league), TournamentGameConfig::GetTrophyNameColor(league)};
    };
    const auto [next, change] = _connection->GetNextLeague();
    return {
        RoomModel().PlayerPlace, describe(League()), describe(next), change,
        TournamentGameConfig::GetEffectColorByLeagueChange(change)};
}

void TournamentController::FinalizeWeek()
{
    _connection->FinalizeWeek();
    _sync.SetFirestoreNeedToSave();
}

// The account may take part with another id than this device.
void TournamentController::ReconnectIfUserChanged()
{
    const auto& user = _connection->UserProvider;
    if (user && user->UserId != _services.Saved.UserId.Get())
        Reconnect();
}

// The restored league and that of the player's record may differ. The higher one counts.
Task<> TournamentController::OnPlayerSettingsRestored(bool isCheat)
{
    if (isCheat || !_isEnabled)
        co_return;
    std::exchange(_restoring, CancelSource()).Cancel();
    const CancelToken token = _restoring.Token();
    // Taken now, because the next record overwrites it.
    const TournamentSnapshot restored = _services.Saved.GetSnapshot();
    // A player who takes part on another device needs no explanation here, and the points of the next level count.
    if (!restored.UserId.empty())
        _services.Saved.IsTutorialShown = true;
    const auto& user = _connection->UserProvider;
    if ((user && user->UserId != restored.UserId) ||
        (_connection->Week && _connection->Week->LocalWeekId != restored.CurrentWeek))
        Reconnect();
    UpdateState();

    co_await Wait::Until([this] { return IsUserConnected(); }, token);
    if (!_connection->Week->IsRunning())
        co_return;
    if (League() >= std::min(restored.LeagueLast, _connection->Settings->Snapshot->MaxLeagueSin))
    {
        _services.Saved.LeagueLast = League();
        _services.Saved.Score = 0;
        co_return;
    }
    co_await _connection->UserProvider->DeleteUser().With(token);
    _services.Saved.LeagueLast = restored.LeagueLast;
    _services.Saved.Score = restored.Score;
    Reconnect();
}
