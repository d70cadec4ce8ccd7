#pragma once

#include "engine/tweens/Tween.h"

#include <array>

// The animations of the dive. Durations are in seconds, positions in canvas units, and scales relative to the normal
// size.

// The medal with the progress through the pack, which moves between the header and its place on the final screen.
// Positions are measured from the upper edge.
struct DepthSecretsFinalScreenAnimatorConfig
{
    float MainAlphaDuration = 0.2f;
    float PackAnimationDuration = 0.2f;
    Vec2 ShowPosition{0, -540};
    Vec2 HidePosition{-184, -120};
    float TransitionStartScale = 0.42f;
    float TransitionEndScale = 1.5f;
    float SwitchPackForwardDuration = 1;
    float SwitchPackBackwardDuration = 0.3f;
    float SwitchPackScale = 1.5f;
    Ease ScaleCompleteEase = Ease::OutQuart;
    float LevelCompleteEffectDuration = 0.2f;
    float LevelCompleteIconEndScale = 1.3f;
    float SwitchToSimpleDuration = 0.2f;
    float SwitchToFullDuration = 0.5f;
};

struct DepthSecretsSubmarinePropellerAnimationConfig
{
    std::array<const char*, 4> PropellerSprites{
        "map/propeller-1", "map/propeller-2", "map/propeller-3", "map/propeller-2"};
    float SpriteChangingTime = 0.083f;
};

struct DepthSecretsSubmarineIdleAnimationConfig
{
    float IdleAnimationOffset = 20;
    float IdleAnimationTime = 3;
    Ease IdleAnimationEase = Ease::InOutSine;
};

struct DepthSecretsSubmarineMovementAnimationConfig
{
    PathKind MovementPathType = PathKind::Smooth;
    Ease MovementEase = Ease::InOutSine;
    Ease SoundEase = Ease::Linear;
    float SoundTimeOffset = 0.3f;
};

// Each bubble lives for a random time and rises by a random distance.
struct DepthSecretsSubmarineBubblesAnimationConfig
{
    float MinBubbleScale = 0.4f;
    float BubbleEndScale = 0.6f;
    float BubbleMinLiveDuration = 1.2f;
    float BubbleMaxLiveDuration = 2.2f;
    float IdleSpawnParticleInterval = 0.6f;
    float DiveSpawnParticleInterval = 0.08f;
    float StartPositionRandomOffset = 16;
    Vec2 BubbleXRange{20, 60};
    Vec2 BubbleYRange{60, 160};
};

struct DepthSecretsSubmarineAnimationConfig
{
    DepthSecretsSubmarinePropellerAnimationConfig PropellerAnimationConfig;
    DepthSecretsSubmarineIdleAnimationConfig IdleAnimationConfig;
    DepthSecretsSubmarineBubblesAnimationConfig BubblesAnimationConfig;
    DepthSecretsSubmarineMovementAnimationConfig MovementAnimationConfig;
};

// A bubble with a reward swells before it pops.
struct DepthSecretsRewardAnimationConfig
{
    float ScaleUpTime = 0.12f;
    Ease ScaleUpEase = Ease::OutQuad;
    float ScaleUpMultiplier = 1.2f;
    float ScaleDownTime = 0.1f;
    Ease ScaleDownEase = Ease::InQuad;
};

struct DepthSecretsEnergyAnimationData
{
    float AnimationTime = 0.6f;
    float MaxIconScale = 1.2f;
    float OneDirectionIconScaleTime = 0.15f;
};

struct DepthSecretsEnergyAnimationConfig
{
    DepthSecretsEnergyAnimationData Default;
    // No longer than the icon pulses: the player waits for the level.
    DepthSecretsEnergyAnimationData StartLevel{.AnimationTime = 0.3f};
    int EffectJumpPower = 1;
};

struct DepthSecretsRestoreEnergyAnimationConfig
{
    float BarEnergyAnimationTime = 0.5f;
    float SwitchStateAnimationTime = 0.3f;
    float FinalDelay = 0.5f;
    // Energy starts up to 1 / RandomOffsetDivider world units from the middle of the button.
    float RandomOffsetDivider = 2;
};
