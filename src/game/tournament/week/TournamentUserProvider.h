#pragma once

#include "game/tournament/week/TournamentWeekProvider.h"

// The player's record of one week: the only node that the game writes.
class TournamentUserProvider : public Object
{
public:
    TournamentUserProvider(
        TournamentServices& services, std::string userId, const TournamentSettingsProvider& settings,
        const TournamentWeekProvider& week);

    const std::string UserId;
    // The last record, kept even after it was removed.
    std::optional<UserSnapshot> Snapshot;
    Event<> OnChangedEvent;
    Event<> OnNodeRemovedEvent;
    // The signed-in account may not use this id.
    Event<> OnDeniedEvent;

    // Creates the record if there is none and the week is running. False if there is none and none can be created.
    Task<bool> Connect();
    bool IsNodeRemoved() const { return _isNodeRemoved; }
    // On this device or on another.
    bool IsPrizeTaken() const;

    // Adds points. They are saved until the server has them, and do not overwrite those of another device.
    Task<> UpdateScore(int score);
    Task<> SetScore(int score);
    Task<> UpdateCompleteWeek();
    Task<> DeleteUser();

private:
    void OnNode(const NodeSnapshot& node);
    void OnMissing();
    void OnRecord();
    bool CanCreateNewUser() const;
    UserSnapshot CreateNewUser() const;
    std::optional<std::string> GetSearchId() const;
    void TryFillSearchId();
    // Shows the rivals the player's name and portrait if they are new.
    void ShowProfile();
    // The unsent points of this week.
    UnsentPoints PointsToSend() const;
    bool HaveSentPointsArrived() const;
    Task<> SendPoints();
    Task<> IncrementScore(int count);
    void ConfirmSentPoints();
    void OnRefusal(const CloudError& error);
    // Logs a warning if the server refuses the write, which happens when the week has just ended.
    Task<> Write(std::string path, Json value);

    TournamentServices& _services;
    const TournamentSettingsProvider& _settingsProvider;
    const TournamentWeekProvider& _weekProvider;
    const std::string _userNode;
    ListenerHandle _listener;
    // The score that the server has.
    int _recordScore = 0;
    bool _isSendingPoints = false;
    bool _isRefused = false;
    bool _isNodeRemoved = false;
    bool _isCreateRequested = false;
    bool _isSearchIdRequested = false;
};
