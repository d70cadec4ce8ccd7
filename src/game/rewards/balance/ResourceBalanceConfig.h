#pragma once

#include "game/analytics/SkillSegmentType.h"
#include "game/rewards/balance/ResourceBalanceMechanicType.h"
#include "kit/config/documents/JsonConfig.h"

// The first and last total level at which the system works, and the number of levels between two measurements.
struct ResourceBalanceLevelData
{
    int LevelStart = 0;
    int LevelEnd = 0;
    int LevelUpdateInterval = 0;

    void Fields(Archive& a)
    {
        a("LevelStart", LevelStart);
        a("LevelEnd", LevelEnd);
        a("LevelUpdateInterval", LevelUpdateInterval);
    }
};

struct ResourceBalanceCoefficientData
{
    // The limits of BalanceDeviation.
    float CoefficientMax = 0;
    float CoefficientMin = 0;
    // How much a new measurement changes the deviation: 0 is not at all, 1 replaces it.
    float CoefficientSmoothing = 0;
    // What a player of each skill segment should own, in coins.
    OrderedMap<SkillSegmentType, float> SegmentsMidBalance;

    void Check() const
    {
        RefuseIf(CoefficientMin > CoefficientMax, "CoefficientMin is above CoefficientMax");
        RefuseIf(CoefficientSmoothing < 0 || CoefficientSmoothing > 1, "CoefficientSmoothing is not from 0 to 1");
    }

    void Fields(Archive& a)
    {
        a("CoefficientMax", CoefficientMax);
        a("CoefficientMin", CoefficientMin);
        a("CoefficientSmoothing", CoefficientSmoothing);
        a("SegmentsMidBalance", SegmentsMidBalance);
    }
};

// A mechanic that is not named is off.
using MechanicsActivity = OrderedMap<ResourceBalanceMechanicType, bool>;

struct ResourceBalanceMechanicData
{
    MechanicsActivity EnabledMechanics;

    void Fields(Archive& a) { a("EnabledMechanics", EnabledMechanics); }
};

// When and how far rewards follow what the player owns.
struct ResourceBalanceConfig
{
    bool Enabled = false;
    ResourceBalanceLevelData LevelData;
    ResourceBalanceCoefficientData CoefficientData;
    ResourceBalanceMechanicData MechanicData;

    void Fields(Archive& a)
    {
        a("Enabled", Enabled);
        a("LevelData", LevelData);
        a("CoefficientData", CoefficientData);
        a("MechanicData", MechanicData);
    }
};

class ResourceBalanceRemoteConfig : public JsonConfig<ResourceBalanceConfig>
{
public:
    ResourceBalanceRemoteConfig() : JsonConfig("resource_balance_system_config") {}
};
