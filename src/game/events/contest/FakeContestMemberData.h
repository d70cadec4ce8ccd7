#pragma once

#include "base/dates/DateTime.h"
#include "game/events/contest/FakeContestRemoteConfig.h"

constexpr int ContestMembersCount = 5;

ENUM(RegattaMemberType, Player = 0, Bot = 1)

// One boat of the regatta.
struct FakeContestMemberData
{
    int AvatarId = 0;
    int Score = 0;
    // Empty for the player.
    std::string Name;
    ::BotType BotType = ::BotType::None;
    // In local time, like the dates of the event. The earliest date while no action is planned.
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
        // Written, but never read back.
        int memberType = int(MemberType());
        a("MemberType", memberType);
    }
};
