#include "game/tournament/week/TournamentConnection.h"

#include "engine/frame/Wait.h"
#include "game/account/FirestoreProvider.h"
#include "game/analytics/AppAnalytics.h"

Task<> TournamentConnection::ConnectSettingsAsync()
{
    co_await _services.Realtime.AwaitConnection();
    co_await Wait::Until([this] { return _accounts.AuthController().IsAuthenticate(); });

    Settings = std::make_unique<TournamentSettingsProvider>(_services);
    co_await Settings->AwaitInitialization();
    IsSettingsConnected = true;

    Week = std::make_unique<TournamentWeekProvider>(
        _services, *Settings,
        Callback<std::string>(
            this, [](TournamentConnection& self, const std::string& week) { self.OnNextWeek(week); }));
    co_await Week->RequestWeekAsync(_services.Saved.CurrentWeek);
    const auto raiseChanged = [](TournamentConnection& self) { self.OnChanged(); };
    Week->OnWeekFinishedChangedEvent.Add(this, raiseChanged);
    Settings->OnEnabledChangedEvent.Add(this, raiseChanged);
    Settings->OnCurrenWeekChangedEvent.Add(this, &TournamentConnection::OnCurrenWeekChanged);
    IsWeekConnected = true;
    OnChanged();
}

bool TournamentConnection::IsConnecting() const
{
    return !IsWeekConnected || (Settings->Snapshot->IsEnabled && !IsUserConnected && !Week->IsPlayerCompleteWeek);
}

Task<bool> TournamentConnection::InitializeRoomAsync()
{
    if (!_initializeRoomTask || (_initializeRoomTask->IsEnded() && !IsRoomConnected))
        _initializeRoomTask = InitializeRoomInternalAsync();
    return *_initializeRoomTask;
}

Task<bool> TournamentConnection::InitializeRoomInternalAsync()
{
    co_await Wait::Until([this] { return IsWeekConnected && _accounts.AuthController().IsAuthenticate(); });
    IsUserConnected = false;
    RoomProvider.reset();
    UserProvider = std::make_unique<TournamentUserProvider>(_services, GetUserId(), *Settings, *Week);
    UserProvider->OnChangedEvent.Add(this, &TournamentConnection::OnUserChanged);
    UserProvider->OnNodeRemovedEvent.Add(this, &TournamentConnection::LeaveStaleWeek);
    UserProvider->OnDeniedEvent.Add(this, [](TournamentConnection& self) { self.OnUserDenied(); });
    const bool hasRecord = co_await UserProvider->Connect();
    // A new record arrives here before the server has stored it, and is removed again if the week has ended meanwhile.
    if (hasRecord)
        co_await Wait::Until([this]
                             { return !UserProvider->Snapshot->RoomId.empty() || UserProvider->IsNodeRemoved(); });
    if (!hasRecord || UserProvider->IsNodeRemoved())
    {
        Week->OnPlayerCompleteWeek();
        OnChanged();
        co_return false;
    }
    IsUserConnected = true;

    const UserSnapshot user = *UserProvider->Snapshot;
    RoomProvider = std::make_unique<TournamentRoomProvider>(
        _services, UserProvider->UserId, user.RoomId, TournamentUtils::ExtractLeagueLast(user), Week->LocalWeekId);
    co_await RoomProvider->Connect();
    RewardProvider.emplace(
        _services.Prizes.GetConfigData(), TournamentUtils::GetLeagueLastType(user), Settings->Snapshot->RoomCapacity);
    IsRoomConnected = true;
    OnInitialized();
    OnUserChanged();
    co_return true;
}

// The player takes part with the saved id. It may differ from that of the current account, because signing in must not
// cost the player their place.
std::string TournamentConnection::GetUserId()
{
    if (_services.Saved.UserId.Get().empty())
        _services.Saved.UserId = _accounts.UserDocumentId();
    return _services.Saved.UserId;
}

void TournamentConnection::OnInitialized()
{
    OnChanged();
    OnRoomInitialized();
    if (!_services.Saved.IsConnectedToday)
        _services.Analytics.TrackTournamentWeekActivityEvent(
            UserProvider->Snapshot->LeagueLast, Week->WeekEndTimerController->ServerNow());
    _services.Saved.IsConnectedToday = true;
}

void TournamentConnection::OnUserChanged()
{
    if (!IsRoomConnected)
        return;
    const UserSnapshot& user = *UserProvider->Snapshot;
    if (!user.RoomId.empty() &&
        (user.RoomId != RoomProvider->RoomId || TournamentUtils::ExtractLeagueLast(user) != RoomProvider->LeagueId))
        return OnRoomLeft();
    if (Week->Meta.IsFinished && UserProvider->IsPrizeTaken())
        FinalizeWeek();
}

void TournamentConnection::OnCurrenWeekChanged(const std::string& currentWeekId)
{
    if (currentWeekId.empty() || currentWeekId == Week->LocalWeekId)
        return;
    // Players who have never taken part have nothing left to do in the old week.
    if (Week->IsPlayerCompleteWeek || _services.Saved.UserId.Get().empty())
        OnNextWeek(currentWeekId);
    else if (UserProvider && UserProvider->IsNodeRemoved())
        LeaveStaleWeek();
}

// A prize that is on the screen stays until it is taken.
void TournamentConnection::LeaveStaleWeek()
{
    const bool isWeekRewardPending = IsRoomConnected && !UserProvider->IsPrizeTaken();
    if (!Week->IsLocalWeekStale() || isWeekRewardPending)
        return;
    Week->OnPlayerCompleteWeek();
    OnChanged();
}

TournamentUtils::NextLeague TournamentConnection::GetNextLeague() const
{
    const UserSnapshot& user = *UserProvider->Snapshot;
    return TournamentUtils::GetNextLeague(
        TournamentUtils::GetLeagueLastIntVal(user), user.IsLeagueChangeProtected, *Settings->Snapshot,
        *RoomProvider->RoomModel);
}

void TournamentConnection::FinalizeWeek()
{
    if (std::exchange(_isFinalizing, true))
        return;
    TournamentPlayerSettings& saved = _services.Saved;
    saved.LeagueLast = GetNextLeague().League;
    saved.PaidWeek = Week->LocalWeekId;
    saved.HasRoom = false;
    OnChanged();
    FinalizeWeekAsync();
}

// The player leaves the week only when the server knows that it is completed. After a kill, the next connection writes
// that again.
Task<> TournamentConnection::FinalizeWeekAsync()
{
    if (!UserProvider->Snapshot->IsCompleted)
        co_await UserProvider->UpdateCompleteWeek();
    Week->OnPlayerCompleteWeek();
}

void TournamentConnection::Close()
{
    Retire();
    Object* timer = Week ? Week->WeekEndTimerController.get() : nullptr;
    for (Object* part :
         std::initializer_list<Object*>{RoomProvider.get(), UserProvider.get(), timer, Week.get(), Settings.get()})
        if (part)
            part->Retire();
}
