#pragma once

#include "game/quests/QuestType.h"

#include <string_view>

struct KnownQuest
{
    std::string_view Id;
    ::QuestType Type;
    // Counts towards a target; any other just happens.
    bool IsCounting = true;
};

// All quests of the game. Their targets and rewards stand in the document, what advances them in QuestsHandler.
constexpr KnownQuest KnownQuests[] = {
    {"d01", QuestType::Daily},          {"d02", QuestType::Daily},          {"d03", QuestType::Daily},
    {"d04", QuestType::Daily},          {"d05", QuestType::Daily, false},   {"d06", QuestType::Daily},
    {"i01", QuestType::Install, false}, {"i02", QuestType::Install, false}, {"a01", QuestType::Additional, false},
    {"a03", QuestType::Additional},     {"a04", QuestType::Additional},     {"a05", QuestType::Additional},
    {"a06", QuestType::Additional},     {"s01", QuestType::Social, false},  {"s02", QuestType::Social, false},
};

// Null for an id that is none of them.
constexpr const KnownQuest* FindKnownQuest(std::string_view id)
{
    for (const KnownQuest& quest : KnownQuests)
        if (quest.Id == id)
            return &quest;
    return nullptr;
}
