#pragma once

#include "base/enums/Enum.h"
#include "base/geometry/Color.h"
#include "engine/tweens/Ease.h"
#include "kit/look/Colors.h"

#include <array>

// The states of a step of the road.
ENUM(RoadElementState, Closed = 0, Opened = 1, Completed = 2)

struct RewardRoadElementColors
{
    // The colour of the rim and the arrow, then that of the area inside the rim.
    Color BackgroundColor;
    Color ForegroundColor;
    Color TextColor;
    // The background of the price.
    Color HeaderColor;
};

struct RewardRoadViewConfig
{
    // In the order of RoadElementState.
    std::array<RewardRoadElementColors, 3> StateColors{{
        {Colors::SandDeep, Colors::Sand, Colors::Ink, Colors::InkSoft},
        {Colors::SunDeep, Colors::TileToday, Colors::Ink, Colors::KelpDeep},
        {Colors::Kelp, Colors::TileDone, Colors::Ink, Colors::KelpDeep},
    }};
    Color ShadowColor = Colors::Navy.WithAlpha(0.12f);
    Color RewardedVideoColor = Colors::Violet;
    Color RewardedVideoUnavailableColor = Colors::TextOnGrey;

    const RewardRoadElementColors& GetColors(RoadElementState state) const { return StateColors.at(size_t(state)); }
};

// Durations are in seconds.
struct RewardRoadAnimationConfig
{
    float ActionTitleAlphaDuration = 0.3f;
    float ElementUnlockTargetScale = 1.1f;
    float UnlockAnimationInDuration = 0.5f;
    float UnlockAnimationOutDuration = 0.2f;
    float LockIconAlphaDuration = 0.2f;
    float CollectIconScaleDuration = 0.3f;
    Ease CollectIconScaleEaseMode = Ease::InOutBack;
    // For an amount that is raised.
    float RewardBonusStepDuration = 0.3f;
    float RewardBonusTextStartScale = 1;
    float RewardBonusTextEndScale = 1.5f;
};
