#pragma once

#include "engine/nodes/Place.h"
#include "engine/tweens/Ease.h"
#include "kit/look/Colors.h"

// How the days of both calendars are animated. Durations are in seconds.
namespace CalendarRewardAnimationConfig
{
constexpr float ActionTitleAlphaDuration = 0.3f;
constexpr float ElementUnlockTargetScale = 1.1f;
constexpr float UnlockAnimationInDuration = 0.5f;
constexpr float UnlockAnimationOutDuration = 0.2f;
constexpr float LockIconAlphaDuration = 0.2f;
constexpr float CollectIconScaleDuration = 0.3f;
constexpr Ease CollectIconScaleEaseMode = Ease::InOutBack;
constexpr float RewardBonusStepDuration = 0.25f;
constexpr float RewardBonusTextStartScale = 1;
constexpr float RewardBonusTextEndScale = 1.1f;
}

// The size of the week in a dialog: two rows of three days, and the last day across the whole width.
constexpr Vec2 CalendarWeekSize{856, 796};

inline Place PlaceOfCalendarDay(int day)
{
    const int index = day - 1;
    return index < 6 ? Place::Box(float(index % 3) * 292, float(index / 3) * 292, 272, 272)
                     : Place::Box(0, 584, CalendarWeekSize.X, 212);
}
