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

    Event<TournamentStateType> OnStateChangedEvent;
    Event<> OnRoomInitializedEvent;
    // Somebody in the room has scored, come or gone.
    Event<> OnRoomChangedEvent;
    Event<> OnSwitchToNextWeekEvent;
    Event<> OnProvidersResetEvent;

    TournamentStateType State() const { return _state; }
    void UpdateState();

    // However often the gate is told, there is one connection.
    void SoftLaunchMechanicEnabledChange(bool isEnabled);
    bool IsEnabled() const { return _isEnabled; }
    // Its providers; a reset puts a new one in its place, so nobody keeps it.
    const TournamentConnection& Connection() const { return *_connection; }
    bool IsWeekConnected() const { return _connection->IsWeekConnected; }
    bool IsUserConnected() const { return _connection->IsUserConnected; }
    bool IsRoomConnected() const { return _connection->IsRoomConnected; }
    // From the end of a room's initialisation to the next reset.
    bool CanUpdateState() const { return IsRoomConnected(); }
    // Null without a week.
    TournamentTimerController* TimerController() const;
    // Only between two weeks, and while the next one is not late.
    std::optional<TimeSpan> TimeTillNextWeek() const;

    // These four need the room.
    const UserSnapshot& User() const { return _connection->UserProvider->Snapshot.value(); }
    const TournamentRoomModel& RoomModel() const { return _connection->RoomProvider->RoomModel.value(); }
    // The player's own.
    SeenPlace Place() const { return {_connection->RoomProvider->Path(), RoomModel().PlayerPlace}; }
    int League() const { return TournamentUtils::GetLeagueLastIntVal(User()); }
    TournamentOutcome GetOutcome() const override;
    int UserScore() const { return User().Score; }
    bool IsUserLeagueChangeProtected(const std::string& userId) const;

    // Brings the player into his room, as soon as there is a week.
    Task<> Setup();
    Task<bool> InitializeRoomAsync() { return _connection->InitializeRoomAsync(); }

    // Points count only while the state is Active.
    void UpdateUserScore(int score);
    void SetUserScore(int score);

    bool IsWeekRewardPending() const { return _state == TournamentStateType::Finished && IsRoomConnected(); }
    // In the frame in which the prize is paid.
    void FinalizeWeek();

private:
    TournamentStateType FindState() const;
    void ResetProviders();
    // The room follows if the old connection was asked for it.
    void ConnectAnew();
    void SwitchToNextWeek(const std::string& newCurrentWeek);
    void FollowRoot();
    void OnUserDenied();
    void OnRoomInitialized();
    Task<> OnPlayerSettingsRestored(bool isCheat);
    void FollowAccount();
    Task<> FreeLater(std::shared_ptr<TournamentConnection> closed);

    TournamentServices& _services;
    FirestoreProvider& _accounts;
    FirebaseProvider& _firebase;
    InternetConnectionInfoService& _internet;
    PlayerSettings& _player;
    SyncController& _sync;
    std::shared_ptr<TournamentConnection> _connection;
    // Under which it looks for the tournament.
    std::string _root;
    TournamentStateType _state = TournamentStateType::Unknown;
    CancelSource _restoring;
    bool _isEnabled = false;
};
