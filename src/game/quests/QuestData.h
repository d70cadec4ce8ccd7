#pragma once

#include "game/quests/QuestType.h"

// What a quest is.
struct QuestData
{
    std::string QuestId;
    ::QuestType QuestType = ::QuestType::Daily;
};
