#pragma once

#include "base/geometry/Geometry.h"

// How chests and their content are animated. Times are in seconds, distances in canvas units, jump powers in world
// units.
namespace RewardAnimationConfig
{
constexpr float FinalScreenProgressDuration = 0.3f;
constexpr float ShowCompletionScreenDuration = 0.3f;
constexpr float HideCompletionScreenDuration = 0.3f;

constexpr float RewardAppearOffsetX = -25;
constexpr float MoveRewardDuration = 0.5f;
constexpr float MoveRewardJumpPower = 2;
constexpr float MoveRewardStartScale = 0.4f;
constexpr float MoveRewardTargetScale = 1;
constexpr float MoveRewardShowEffectsDuration = 0.3f;

constexpr float OpenDuration = 0.8f;
constexpr int OpenMoveOffsetCycles = 4;
constexpr float OpenResetDuration = 0.2f;
constexpr float OpenMoveOffsetY = 20;
constexpr float OpenReboundOffsetX = 5;
constexpr float OpenIncreaseScale = 0.1f;
constexpr float OpenBonusCoinViewScale = 1.25f;

// Goods begin in the opening of the chest, from its middle, and small. Otherwise they would hide its lock.
constexpr Vec2 ChestOpening{0, 95};
constexpr float ScaleInChest = 0.3f;
constexpr float ExtraRewardHintViewJumpDuration = 0.5f;
constexpr float ExtraRewardHintViewJumpPower = -1;
constexpr float ExtraRewardCounterAlphaDuration = 0.2f;
constexpr float ExtraRewardHintSize = 1.4f;
}
