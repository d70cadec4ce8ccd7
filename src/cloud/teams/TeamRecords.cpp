#include "cloud/teams/TeamRecords.h"

#include "base/text/Format.h"

void TeamCrestInfo::Fields(Archive& a)
{
    CloudField(a, "ShapeId", ShapeId);
    CloudField(a, "ShapeColorId", ShapeColorId);
    CloudField(a, "FillId", FillId);
    CloudField(a, "FillColorId", FillColorId);
    CloudField(a, "IconId", IconId);
    CloudField(a, "IconColorId", IconColorId);
}

void TeamInfo::Fields(Archive& a)
{
    CloudField(a, "Description", Description);
    CloudField(a, "MinLevel", MinLevel);
    CloudField(a, "JoinType", JoinType);
    CloudField(a, "MembersCount", MembersCount);
    CloudField(a, "CreatorId", CreatorId);
    CloudField(a, "LeaderId", LeaderId);
    CloudField(a, "Crest", Crest);
}

void TeamMember::Fields(Archive& a)
{
    CloudField(a, "Name", Name);
    CloudField(a, "Avatar", Avatar);
    CloudField(a, "LastHelpRequestTimeUTC", LastHelpRequestTimeUTC);
    CloudField(a, "Glow", Glow);
}

void TeamHelpRequest::Fields(Archive& a)
{
    CloudField(a, "Current", Current);
    CloudField(a, "Max", Max);
    CloudField(a, "Time", Time);
    CloudField(a, "Helpers", Helpers);
}

void TeamChatMessage::Fields(Archive& a)
{
    CloudField(a, "MemberId", MemberId);
    CloudField(a, "Type", Type);
    CloudField(a, "Message", Message);
    CloudField(a, "HelpRequest", HelpRequest);
}

void TeamRecord::Fields(Archive& a)
{
    CloudField(a, "Rnd", Rnd);
    CloudField(a, "CanJoin", CanJoin);
    a("TeamInfo", TeamInfo);
    CloudField(a, "Members", Members);
    CloudField(a, "Chat", Chat);
    CloudField(a, "WeeklyHelp", WeeklyHelp);
}

void TeamsRosterInfo::Fields(Archive& a)
{
    CloudField(a, "Crest", Crest);
    CloudField(a, "MembersCount", MembersCount);
    CloudField(a, "MinLevel", MinLevel);
}

std::string TeamWeekKey(DateTime utc)
{
    const DateTime monday = utc.Date().AddDays(-((int(utc.DayOfWeek()) + 6) % 7));
    return Format("w{0}-{1}", (monday - DateTime(monday.Year(), 1, 1)).Days() / 7 + 1, utc.Year());
}
