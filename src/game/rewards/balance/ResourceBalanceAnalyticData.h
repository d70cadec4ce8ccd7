#pragma once

#include "game/analytics/SkillSegmentType.h"
#include "game/rewards/balance/ResourceBalanceMechanicType.h"

// One look at what the player owns. Balances are coins, with the items at their worth.
struct ResourceBalanceAnalyticUpdateData
{
    ::SkillSegmentType SkillSegmentType = ::SkillSegmentType::None;
    float CurrentBalance = 0;
    float SegmentMidBalance = 0;
    float BalanceDifference = 0;
    float BalanceDeviation = 0;
};

// One reward that was fitted to the balance.
struct ResourceBalanceAnalyticRewardAppliedData
{
    ::SkillSegmentType SkillSegmentType = ::SkillSegmentType::None;
    ResourceBalanceMechanicType MechanicType = ResourceBalanceMechanicType::Roulette;
    float BalanceBefore = 0;
    float BalanceAfterMin = 0;
    float BalanceAfterMax = 0;
    float DefaultExpectedValue = 0;
    float DeltaExpectedValue = 0;
    float BalanceDeviation = 0;
};

// Rewards no longer follow this player's balance.
struct ResourceBalanceDisableData
{
    ::SkillSegmentType SkillSegmentType = ::SkillSegmentType::None;
};
