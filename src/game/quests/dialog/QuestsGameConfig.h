#pragma once

#include "base/geometry/Geometry.h"
#include "kit/look/Colors.h"

#include <map>
#include <string>

// How quests look in their list.
struct QuestsGameConfig
{
    struct ColorScheme
    {
        Color IconBackgroundColor;
        Color IconForegroundColor;
        Color ProgressBackgroundColor;
        Color ProgressForegroundColor;
        Color DescriptionColor;
    };
    ColorScheme CommonQuestColorScheme{Colors::TileWater, Colors::Ocean, Colors::Grey, Colors::Kelp, Colors::Ink};
    ColorScheme DailyQuestColorScheme{Colors::TileReward, Colors::Amber, Colors::Grey, Colors::Sun, Colors::Ink};
    ColorScheme FailQuestColorScheme{
        Colors::Grey, Colors::TextOnGrey, Colors::Grey, Colors::TextOnGrey, Colors::TextOnGrey};

    struct QuestIconSettings
    {
        std::string Sprite = "icons/quests";
        Vec2 UiSize{72, 72};
        // Icons of one colour take that of the scheme.
        bool UseColor = false;
    };
    // By the ids of quests; all others have the usual one.
    std::map<std::string, QuestIconSettings> QuestIcons{
        {"d01", {"icons/pebble"}}, {"d02", {"icons/video"}},    {"d03", {"icons/spin"}},
        {"d04", {"icons/star"}},   {"d05", {"icons/fish"}},     {"d06", {"icons/dive"}},
        {"a01", {"icons/basket"}}, {"a03", {"icons/pebble"}},   {"a04", {"icons/hint-seahorse"}},
        {"a05", {"icons/trophy"}}, {"a06", {"icons/calendar"}}, {"i01", {"icons/gift"}},
        {"i02", {"icons/gift"}},   {"s01", {"icons/heart"}},    {"s02", {"icons/heart"}}};
    QuestIconSettings DefaultSettings;

    const QuestIconSettings& GetIconSettings(const std::string& questId) const
    {
        const auto found = QuestIcons.find(questId);
        return found == QuestIcons.end() ? DefaultSettings : found->second;
    }
};
