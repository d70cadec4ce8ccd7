#pragma once

#include "base/geometry/Geometry.h"
#include "game/quests/KnownQuests.h"
#include "kit/look/Colors.h"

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
        // Set for icons of a single colour, which they take from the colour scheme.
        bool UseColor = false;
    };
    QuestIconSettings DefaultSettings;

    QuestIconSettings GetIconSettings(const std::string& questId) const
    {
        const KnownQuest* known = FindKnownQuest(questId);
        return known ? QuestIconSettings{known->Icon} : DefaultSettings;
    }
};
