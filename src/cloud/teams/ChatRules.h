#pragma once

#include "cloud/teams/TeamRecords.h"
#include "cloud/teams/TeamRules.h"

namespace Cloud
{
// One write to a team. Both states have a TeamInfo.
struct TeamChange
{
    const TeamRecord& Before;
    const TeamRecord& After;
    const TeamWriter& Writer;

    bool WasMember() const { return Before.Members.Contains(Writer.UserId); }
    bool IsMember() const { return After.Members.Contains(Writer.UserId); }
    bool IsByLeader() const { return Before.TeamInfo->LeaderId == Writer.UserId; }
};

// The rules for "Chat" and "WeeklyHelp".
void CheckChatAndHelp(const TeamChange& change);
}
