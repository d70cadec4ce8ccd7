#pragma once

#include "game/tournament/week/TournamentRewardProvider.h"
#include "game/tournament/week/TournamentRoomProvider.h"
#include "game/tournament/week/TournamentUserProvider.h"

class FirestoreProvider;

// A connection to one week: settings, week, the player's record, their room and its prizes, in this order. It owns all
// their listeners and waits, so that none of them continues after Close.
class TournamentConnection : public Object
{
public:
    TournamentConnection(TournamentServices& services, FirestoreProvider& accounts)
        : _services(services),
          _accounts(accounts)
    {
    }
    ~TournamentConnection() override { Close(); }

    bool IsSettingsConnected = false;
    bool IsWeekConnected = false;
    bool IsUserConnected = false;
    // Once true, all five providers below exist and have their data.
    bool IsRoomConnected = false;

    std::unique_ptr<TournamentSettingsProvider> Settings;
    std::unique_ptr<TournamentWeekProvider> Week;
    std::unique_ptr<TournamentUserProvider> UserProvider;
    std::unique_ptr<TournamentRoomProvider> RoomProvider;
    std::optional<TournamentRewardProvider> RewardProvider;

    // Raised when anything changes that the tournament's state depends on.
    Event<> OnChanged;
    Event<> OnRoomInitialized;
    // The player has finished their week. Passes the id of the running one.
    Event<std::string> OnNextWeek;
    Event<> OnUserDenied;
    // Another device of the player has moved them to another room.
    Event<> OnRoomLeft;

    Task<> ConnectSettingsAsync();
    // All callers share one initialisation; after a failure the next call starts over. False if the player has no part
    // in the week.
    Task<bool> InitializeRoomAsync();
    bool IsRoomRequested() const { return _initializeRoomTask.has_value(); }
    // Whether the server has not told yet what the player can do.
    bool IsConnecting() const;

    TournamentUtils::NextLeague GetNextLeague() const;
    // Saves at once that the prize is credited, and the next league. The server is told as soon as it can be reached.
    void FinalizeWeek();
    // It may be called from within its own events.
    void Close();

private:
    Task<bool> InitializeRoomInternalAsync();
    std::string GetUserId();
    void OnInitialized();
    void OnCurrenWeekChanged(const std::string& currentWeekId);
    void OnUserChanged();
    void LeaveStaleWeek();
    Task<> FinalizeWeekAsync();

    TournamentServices& _services;
    FirestoreProvider& _accounts;
    std::optional<Task<bool>> _initializeRoomTask;
    bool _isFinalizing = false;
};
