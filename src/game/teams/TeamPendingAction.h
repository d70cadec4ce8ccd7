#pragma once

#include "base/enums/Enum.h"
#include "base/json/Records.h"

ENUM(TeamActionKind, None, Create, Join, Leave, Help, Collect)

// Saved before a write that costs or pays something or changes the player's team. If the answer is lost or the game is
// killed, the team's document tells whether the write has happened.
struct TeamPendingAction
{
    TeamActionKind Kind = TeamActionKind::None;
    std::string Team;
    std::string MessageId;
    int Price = 0;
    std::string MemberId;

    void Fields(Archive& a)
    {
        a("Kind", Kind);
        a("Team", Team);
        a("MessageId", MessageId);
        a("Price", Price);
        a("MemberId", MemberId);
    }
};
