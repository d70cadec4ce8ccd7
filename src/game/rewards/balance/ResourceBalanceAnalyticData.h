#pragma once

#include "game/analytics/SkillSegmentType.h"
#include "game/rewards/balance/ResourceBalanceMechanicType.h"

// One measurement of what the player owns. Balances are in coins and include the value of the items.
struct ResourceBalanceAnalyticUpdateData
{
    ::SkillSegmentType SkillSegmentType = ::SkillSegmentType::None;
    float CurrentBalance = 0;
    float SegmentMidBalance = 0;
    float BalanceDifference = 0;
    float BalanceDeviation = 0;
};

// A reward that was adapted to the player's balance.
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

// Reported when rewards stop following the player's balance.
struct ResourceBalanceDisableData
{
    ::SkillSegmentType SkillSegmentType = ::SkillSegmentType::None;
};
