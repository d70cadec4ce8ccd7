#pragma once

#include "game/analytics/SkillSegmentType.h"
#include "game/rewards/balance/ResourceBalanceMechanicType.h"
#include "kit/config/documents/JsonConfig.h"

// Between which total levels the system works, both included, and after how many it measures again.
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
    // The limits of the deviation.
    float CoefficientMax = 0;
    float CoefficientMin = 0;
    // The share of a new measurement in it.
    float CoefficientSmoothing = 0;
    // What a player should own, in coins.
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
