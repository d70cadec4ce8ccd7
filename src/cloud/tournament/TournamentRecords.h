#pragma once

#include "cloud/CloudRecords.h"

// The four kinds of records of the tournament, as game and server both read them.

// <root>/!Settings
struct TournamentSettingsSnapshot
{
    bool IsEnabled = false;
    int RoomCapacity = 0;
    std::string CurrentWeekId;
    std::string PreviousWeekId;
    // The share of a room's players who change their league.
    float PercentToLeagueUp = 0;
    float PercentToLeagueDown = 0;
    int MaxLeagueSin = 0;
    int MaxLeagueJun = 0;
    int WeekStartTimeOffsetSec = 0;
    // From the end of a week to the start of the next.
    int WeekRecountIntervalSec = 0;
    // Added to the tournament's clock.
    int Test_DateOffsetHours = 0;

    // For the rules, which the operator can change.
    void Check() const
    {
        RefuseIf(RoomCapacity < 2, "\"RoomCapacity\" is below 2, so nobody would have a rival");
        for (const float share : {PercentToLeagueUp, PercentToLeagueDown})
            RefuseIf(!(share >= 0 && share <= 1), "the share that changes its league is not from 0 to 1");
    }
    void Fields(Archive& a);
    bool operator==(const TournamentSettingsSnapshot&) const = default;
};

// <root>/<week>/!Meta
struct WeekMetaSnapshot
{
    // Milliseconds since 1970.
    int64_t WeekEndTimestamp = 0;
    bool IsFinished = false;

    void Fields(Archive& a);
    bool operator==(const WeekMetaSnapshot&) const = default;
};

using UserAvatarSnapshot = PublicAvatar;

// <root>/<week>/Users/<id>
struct UserSnapshot
{
    std::string Name;
    UserAvatarSnapshot Avatar;
    int Score = 0;
    std::string RoomId;
    // True when the player has collected the prize of the week.
    bool IsCompleted = false;
    std::string LeagueFilter;
    // "03_01": the league that the player sees, and the group within it.
    std::string LeagueLast;
    bool IsLeagueChangeProtected = false;
    std::optional<std::string> SearchId;

    void Fields(Archive& a);
    bool operator==(const UserSnapshot&) const = default;
};

// A player as the others in the same room see them.
struct UserShortSnapshot
{
    std::string Name;
    UserAvatarSnapshot Avatar;
    int Score = 0;
    bool IsNameHidden = false;

    void Fields(Archive& a);
};

// <root>/<week>/Rooms/<league>/<room>
struct RoomSnapshot
{
    int Count = 0;
    // By user id, in the order of joining.
    OrderedMap<std::string, UserShortSnapshot> Roster;

    void Fields(Archive& a);
};
