#pragma once

#include "kit/config/documents/JsonConfig.h"

// The size of the wheel's letters and of the zones in which the finger reaches them.
struct CombineCharacterData
{
    float MinRadius = 0;
    float MaxRadius = 0;
    float DeadZoneAngle = 0;
    float BaseLetterRadius = 0;
    float BaseInputRadius = 0;

    void Check() const
    {
        // A finger misses smaller ones. Larger ones cover one another, and no word could be formed.
        constexpr float smallest = 30;
        constexpr float wheelRadius = 360;
        RefuseIf(std::min(BaseLetterRadius, BaseInputRadius) < smallest, "the letters are too small for a finger");
        RefuseIf(
            std::max({MinRadius, BaseLetterRadius, BaseInputRadius}) > wheelRadius,
            "the letters are larger than the wheel");
    }

    void Fields(Archive& a)
    {
        a("minRadius", MinRadius);
        a("maxRadius", MaxRadius);
        a("deadZoneAngle", DeadZoneAngle);
        a("baseLetterRadius", BaseLetterRadius);
        a("baseInputRadius", BaseInputRadius);
    }
};

struct WordWheelConfig
{
    bool OnlyLetterAreaInput = false;
    // By the number of letters.
    OrderedMap<int, CombineCharacterData> Patterns;

    void Check() const { RefuseIf(Patterns.IsEmpty(), "there are no letters"); }

    void Fields(Archive& a)
    {
        a("only_letter_area_input", OnlyLetterAreaInput);
        a("patterns", Patterns);
    }
};

class WordWheelRemoteConfig : public JsonConfig<WordWheelConfig>
{
public:
    WordWheelRemoteConfig() : JsonConfig("word_wheel_config") {}
};
