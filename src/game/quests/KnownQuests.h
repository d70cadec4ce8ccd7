#pragma once

#include "game/quests/QuestType.h"

#include <string_view>

struct KnownQuest
{
    std::string_view Id;
    ::QuestType Type;
    const char* Icon;
    // Counts towards a target; any other just happens.
    bool IsCounting = true;
    // Whoever pauses begins it anew, so it does not travel with the account.
    bool IsRestartable = false;
};

// All quests of the game. Their targets and rewards stand in the document, what advances them in QuestsHandler.
constexpr KnownQuest KnownQuests[] = {
    {"d01", QuestType::Daily, "icons/pebble"},
    {"d02", QuestType::Daily, "icons/video"},
    {"d03", QuestType::Daily, "icons/spin"},
    {"d04", QuestType::Daily, "icons/star"},
    {"d05", QuestType::Daily, "icons/fish", false},
    {"d06", QuestType::Daily, "icons/dive"},
    {"i01", QuestType::Install, "icons/gift", false},
    {"i02", QuestType::Install, "icons/gift", false},
    {"a01", QuestType::Additional, "icons/basket", false},
    {"a03", QuestType::Additional, "icons/pebble"},
    {"a04", QuestType::Additional, "icons/hint-seahorse"},
    {"a05", QuestType::Additional, "icons/trophy"},
    {"a06", QuestType::Additional, "icons/calendar", true, true},
    {"s01", QuestType::Social, "icons/heart", false},
    {"s02", QuestType::Social, "icons/heart", false},
};

// Null for an id that is none of them.
constexpr const KnownQuest* FindKnownQuest(std::string_view id)
{
    for (const KnownQuest& quest : KnownQuests)
        if (quest.Id == id)
            return &quest;
    return nullptr;
}
