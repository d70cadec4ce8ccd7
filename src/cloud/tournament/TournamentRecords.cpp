#include "cloud/tournament/TournamentRecords.h"

void TournamentSettingsSnapshot::Fields(Archive& a)
{
    CloudField(a, "IsEnabled", IsEnabled);
    CloudField(a, "RoomCapacity", RoomCapacity);
    CloudField(a, "CurrentWeek", CurrentWeekId);
    CloudField(a, "PrevWeek", PreviousWeekId);
    CloudField(a, "PercentToLeagueUp", PercentToLeagueUp);
    CloudField(a, "PercentToLeagueDown", PercentToLeagueDown);
    CloudField(a, "MaxLeagueSin", MaxLeagueSin);
    CloudField(a, "MaxLeagueJun", MaxLeagueJun);
    CloudField(a, "WeekStartTimeOffsetSec", WeekStartTimeOffsetSec);
    CloudField(a, "WeekRecountIntervalSec", WeekRecountIntervalSec);
    CloudField(a, "_testDateOffsetHours", Test_DateOffsetHours);
}

void WeekMetaSnapshot::Fields(Archive& a)
{
    CloudField(a, "EndTime", WeekEndTimestamp);
    CloudField(a, "IsFinished", IsFinished);
}

void UserSnapshot::Fields(Archive& a)
{
    CloudField(a, "Name", Name);
    CloudField(a, "Avatar", Avatar);
    CloudField(a, "Score", Score);
    CloudField(a, "RoomId", RoomId);
    CloudField(a, "IsCompleted", IsCompleted);
    CloudField(a, "League", LeagueFilter);
    CloudField(a, "LeagueLast", LeagueLast);
    CloudField(a, "IsLeagueChangeProtected", IsLeagueChangeProtected);
    a("SearchId", SearchId);
}

void UserShortSnapshot::Fields(Archive& a)
{
    CloudField(a, "Name", Name);
    CloudField(a, "Avatar", Avatar);
    CloudField(a, "Score", Score);
    CloudField(a, "IsNameHidden", IsNameHidden);
}

void RoomSnapshot::Fields(Archive& a)
{
    CloudField(a, "Count", Count);
    CloudField(a, "Roster", Roster);
}
