#pragma once

#include "game/tournament/page/TournamentPrizeRewardContentScreenView.h"
#include "game/tournament/week/TournamentConnection.h"

class FirebaseProvider;
class PlayerSettings;
class SyncController;

// The weekly tournament for all screens: its state, the player's points, and the way from one week into the next.
class TournamentController : public Object, public ITournamentOutcomeProvider
{
public:
    TournamentController(
        TournamentServices& services, FirestoreProvider& accounts, FirebaseProvider& firebase,
        InternetConnectionInfoService& internet, PlayerSettings& player, SyncController& sync,
        GlobalEventManager& events);
    ~TournamentController() override { Retire(); }

    // Also raised when the state remains ComingSoon, but IsConnecting changes.
    Event<TournamentStateType> OnStateChangedEvent;
    Event<> OnRoomInitializedEvent;
    // A player in the room has scored, joined or left.
    Event<> OnRoomChangedEvent;
    Event<> OnSwitchToNextWeekEvent;
    Event<> OnProvidersResetEvent;

    TournamentStateType State() const { return _state; }
    // Whether the state is ComingSoon only until the server has answered.
    bool IsConnecting() const { return _isConnecting; }
    void UpdateState();

    // Does nothing if the value is the same, so there is never more than one connection.
    void SoftLaunchMechanicEnabledChange(bool isEnabled);
    bool IsEnabled() const { return _isEnabled; }
    // Nobody may keep this reference, because a reset replaces the connection.
    const TournamentConnection& Connection() const { return *_connection; }
    bool IsWeekConnected() const { return _connection->IsWeekConnected; }
    bool IsUserConnected() const { return _connection->IsUserConnected; }
    bool IsRoomConnected() const { return _connection->IsRoomConnected; }
    // True from the end of a room's initialisation until the next reset.
    bool CanUpdateState() const { return IsRoomConnected(); }
    // Null if no week is connected.
    TournamentTimerController* TimerController() const;
    // Only known between two weeks, and not if the next one is late.
    std::optional<TimeSpan> TimeTillNextWeek() const;

    // User, League and UserScore need IsUserConnected; RoomModel and Place need IsRoomConnected.
    const UserSnapshot& User() const { return _connection->UserProvider->Snapshot.value(); }
    const TournamentRoomModel& RoomModel() const { return _connection->RoomProvider->RoomModel.value(); }
    // The player's place, and the room in which they have it.
    SeenPlace Place() const { return {_connection->RoomProvider->Path(), RoomModel().PlayerPlace}; }
    int League() const { return TournamentUtils::GetLeagueLastIntVal(User()); }
    TournamentOutcome GetOutcome() const override;
    int UserScore() const { return User().Score; }
    bool IsUserLeagueChangeProtected(const std::string& userId) const;

    // Brings the player into their room as soon as a week is connected.
    Task<> Setup();
    Task<bool> InitializeRoomAsync() { return _connection->InitializeRoomAsync(); }

    // Points count only while the state is Active.
    void UpdateUserScore(int score);
    void SetUserScore(int score);

    bool IsWeekRewardPending() const { return _state == TournamentStateType::Finished && IsRoomConnected(); }
    // Call this in the frame in which the prize is credited, so that both are saved together.
    void FinalizeWeek();

private:
    TournamentStateType FindState() const;
    void ResetProviders();
    // Replaces the connection. The new one requests the room if the old one was asked for it.
    void Reconnect();
    void SwitchToNextWeek(const std::string& newCurrentWeek);
    void ReconnectIfRootChanged();
    void OnUserDenied();
    void OnRoomInitialized();
    Task<> OnPlayerSettingsRestored(bool isCheat);
    void ReconnectIfUserChanged();
    Task<> FreeLater(std::shared_ptr<TournamentConnection> closed);

    TournamentServices& _services;
    FirestoreProvider& _accounts;
    FirebaseProvider& _firebase;
    InternetConnectionInfoService& _internet;
    PlayerSettings& _player;
    SyncController& _sync;
    std::shared_ptr<TournamentConnection> _connection;
    // The name of the database's root node to which the connection belongs.
    std::string _root;
    TournamentStateType _state = TournamentStateType::Unknown;
    bool _isConnecting = false;
    CancelSource _restoring;
    bool _isEnabled = false;
};
