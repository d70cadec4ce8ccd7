#pragma once

#include "kit/player/Saved.h"

// The section "Tournamnet" of the cloud save.
struct TournamentSnapshot
{
    std::string UserId;
    int LeagueLast = 0;
    int Score = 0;
    std::string CurrentWeek;

    void Fields(Archive& a)
    {
        a("UserId", UserId);
        a("LeagueLast", LeagueLast);
        a("Score", Score);
        a("CurrentWeek", CurrentWeek);
    }
};

// A place, and the room of the week in which the player had it. It says nothing about another room.
struct SeenPlace
{
    std::string Room;
    int Place = 0;

    int PlaceIn(const std::string& room) const { return Room == room ? Place : 0; }
};

// Points of one week that the server has not confirmed yet.
struct UnsentPoints
{
    std::string Week;
    int Count = 0;
    // Points that have been sent without an answer yet. They have arrived if the server's score is at least
    // ScoreWithSent.
    int Sent = 0;
    int ScoreWithSent = 0;

    void Fields(Archive& a)
    {
        a("Week", Week);
        a("Count", Count);
        a("Sent", Sent);
        a("ScoreWithSent", ScoreWithSent);
    }
};

// Where the player stands in the weekly tournament.
class TournamentPlayerSettings : public BasePlayerSettings
{
    using Flag = Saved<bool, SaveFormat::ExactFlag>;

public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<std::string> UserId{this, PerServer{"_TournamentUserId"}};
    Saved<std::string> RoomId{this, PerServer{"_TournamentRoomId"}};
    Flag HasRoom{this, PerServer{"_TournamentHasRoom"}};
    Saved<int> LeagueLast{this, PerServer{"_TournamentLeagueLast"}};
    Saved<int> Score{this, PerServer{"_TournamentScore"}};
    Saved<::UnsentPoints> UnsentPoints{this, PerServer{"_TournamentUnsentPoints"}};
    Saved<std::string> CurrentWeek{this, PerServer{"_TournamentCurrentWeek"}};
    // The last week whose prize was credited, whether or not the server knows yet.
    Saved<std::string> PaidWeek{this, PerServer{"_TournamentPaidWeek"}};
    SeenPlace LastSeen() const { return {_lastSeenRoom, _lastSeenPlace}; }
    void SetLastSeen(const SeenPlace& seen)
    {
        _lastSeenRoom = seen.Room;
        _lastSeenPlace = seen.Place;
    }
    Saved<DateTime> LastToogleNotificationPlaceShownDate{this, "_TournamentLastToogleNotificationPlaceShown"};
    Saved<DateTime> LastToogleNotificationFinishedShownDate{this, "_TournamentLastToogleNotificationFinishedShown"};
    Flag IsTutorialShown{this, "_TournamentIsTutorialShown"};
    // Becomes false again each day.
    Flag IsConnectedToday{this, "_TournamentIsConnectedToday"};
    // The trophies have been tapped.
    Flag IsRatingAlreadyPressed{this, "_IsRatingAlreadyPressed"};

    // A different player may still have a prize to collect, and must not get the unsent points.
    void SetUser(const std::string& userId)
    {
        if (userId == UserId.Get())
            return;
        UserId = userId;
        PaidWeek.Delete();
        UnsentPoints.Delete();
    }

    TournamentSnapshot GetSnapshot() const { return {UserId, LeagueLast, Score, CurrentWeek}; }
    void SetSnapshot(const TournamentSnapshot& snapshot)
    {
        if (!snapshot.UserId.empty())
            SetUser(snapshot.UserId);
        LeagueLast = snapshot.LeagueLast;
        Score = snapshot.Score;
        CurrentWeek = snapshot.CurrentWeek;
    }

private:
    Saved<int> _lastSeenPlace{this, PerServer{"_TournamentLastSeenPlace"}};
    Saved<std::string> _lastSeenRoom{this, PerServer{"_TournamentLastSeenRoom"}};
};
