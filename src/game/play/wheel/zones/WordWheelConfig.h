#pragma once

#include "kit/config/documents/JsonConfig.h"

// How far from its centre a letter of the wheel is hit.
struct CombineCharacterData
{
    float MinRadius = 0;
    float MaxRadius = 0;
    float DeadZoneAngle = 0;
    float BaseLetterRadius = 0;
    float BaseInputRadius = 0;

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

    WordWheelConfig GetConfigObject(const Json& document) const override
    {
        // Letters that are hit from further away cover one another, and no word could be formed.
        constexpr float wheelRadius = 360;
        const auto config = ReadRecord<WordWheelConfig>(document);
        for (const auto& [count, zone] : config.Patterns)
            if (std::max({zone.MinRadius, zone.BaseLetterRadius, zone.BaseInputRadius}) > wheelRadius)
                throw FormatError("the letters of a wheel of " + std::to_string(count) + " are larger than it");
        return config;
    }
};
