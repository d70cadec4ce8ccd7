#pragma once

#include "game/tournament/week/TournamentRewardProvider.h"
#include "game/tournament/week/TournamentRoomProvider.h"
#include "game/tournament/week/TournamentUserProvider.h"

class FirestoreProvider;

// One connection to one week: settings, week, the player's record, his room and its prizes, in this order. It owns all
// their listeners and waits, so that nothing of it wakes up once it is closed.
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
    // From here on all five providers are there, with their records.
    bool IsRoomConnected = false;

    std::unique_ptr<TournamentSettingsProvider> Settings;
    std::unique_ptr<TournamentWeekProvider> Week;
    std::unique_ptr<TournamentUserProvider> UserProvider;
    std::unique_ptr<TournamentRoomProvider> RoomProvider;
    std::optional<TournamentRewardProvider> RewardProvider;

    // Something that the state rests on.
    Event<> OnChanged;
    Event<> OnRoomInitialized;
    // The player is done with his week, and this one runs.
    Event<std::string> OnNextWeek;
    Event<> OnUserDenied;
    // Another device of the player has moved him to another room.
    Event<> OnRoomLeft;

    Task<> ConnectSettingsAsync();
    // However many ask, it is done once; after a failure it starts over. False when the player has no part in the week.
    Task<bool> InitializeRoomAsync();
    bool IsRoomRequested() const { return _initializeRoomTask.has_value(); }

    TournamentUtils::NextLeague GetNextLeague() const;
    // Saves at once that the week is paid, with the next league; the server hears of it when it can.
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
