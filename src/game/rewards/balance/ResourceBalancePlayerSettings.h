#pragma once

#include "game/rewards/balance/ResourceBalanceConfig.h"
#include "kit/player/Saved.h"

ENUM(ResourceBalanceLogType, None = 0, Short = 1, Full = 2)

// One measurement of what the player owns. Balances are in coins and include the value of the items.
struct ResourceBalanceData
{
    int TotalLevelId = 0;
    ::SkillSegmentType SkillSegmentType = ::SkillSegmentType::None;
    float PlayerBalance = 0;
    float SegmentMidBalance = 0;
    // Above 0, the player owns less than players of this segment should, and rewards grow.
    float BalanceDeviation = 0;

    void Fields(Archive& a)
    {
        a("TotalLevelId", TotalLevelId);
        a("SkillSegmentType", SkillSegmentType);
        a("PlayerBalance", PlayerBalance);
        a("SegmentMidBalance", SegmentMidBalance);
        a("BalanceDeviation", BalanceDeviation);
    }
};

// The balance configuration that applies to this player, and the last measurement.
class ResourceBalancePlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<::ResourceBalanceLogType> ResourceBalanceLogType{this, "_ResourceBalanceLogType"};
    Saved<std::string> CurrentResourceBalanceConfigVersion{this, PerServer{"_ResourceBalanceConfigVersion"}};
    Saved<std::optional<ResourceBalanceConfig>> CurrentResourceBalanceConfig{this, PerServer{"_ResourceBalanceConfig"}};
    Saved<std::optional<ResourceBalanceData>> CurrentResourceBalanceData{this, "_ResourceBalanceData"};
};
