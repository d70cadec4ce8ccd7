#pragma once

#include "game/quests/QuestType.h"

#include <string_view>

struct KnownQuest
{
    std::string_view Id;
    ::QuestType Type;
    const char* Icon;
    // Whether the quest counts towards a target, instead of being done all at once.
    bool IsCounting = true;
    // Whether the quest starts over after its last step. Such a quest is not part of the cloud save.
    bool IsRestartable = false;
};

// All quests of the game. QuestsRemoteConfig has their targets and rewards, and QuestsHandler advances them.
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

// Null for an unknown id.
constexpr const KnownQuest* FindKnownQuest(std::string_view id)
{
    for (const KnownQuest& quest : KnownQuests)
        if (quest.Id == id)
            return &quest;
    return nullptr;
}
