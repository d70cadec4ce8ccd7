#pragma once

#include "base/dates/DateTime.h"
#include "game/events/contest/FakeContestRemoteConfig.h"

constexpr int ContestMembersCount = 5;

// Who sails in the contest.
ENUM(RegattaMemberType, Player = 0, Bot = 1)

// One boat of the regatta.
struct FakeContestMemberData
{
    int AvatarId = 0;
    int Score = 0;
    // The player has none.
    std::string Name;
    ::BotType BotType = ::BotType::None;
    // On the event's clock; the earliest date while nothing is planned.
    DateTime NextActionTime;
    int TurnNumber = 0;
    // Shown in place of the name, and never saved.
    std::string OwnViewName;

    const std::string& ViewName() const { return OwnViewName.empty() ? Name : OwnViewName; }
    RegattaMemberType MemberType() const
    {
        return BotType == ::BotType::None ? RegattaMemberType::Player : RegattaMemberType::Bot;
    }

    void Fields(Archive& a)
    {
        a("AvatarId", AvatarId);
        a("Score", Score);
        a("Name", Name);
        a("BotType", BotType);
        a("NextActionTime", NextActionTime);
        a("TurnNumber", TurnNumber);
        // Written only.
        int memberType = int(MemberType());
        a("MemberType", memberType);
    }
};
