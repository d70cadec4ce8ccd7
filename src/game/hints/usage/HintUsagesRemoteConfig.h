#pragma once

#include "game/levels/GameType.h"
#include "game/levels/HintType.h"
#include "kit/config/documents/JsonConfig.h"

#include <array>

// The ways in which a hint can work. FixedWordCount and HalfWords are for the starfish.
ENUM(
    HintUsageType, None = 0, FirstLetter = 1, RandomLetter = 2, FirstLetterRandom = 3, FishLetter = 4, PickLetter = 6,
    PickWord = 7, Random = 8, FirstLetters = 9, ComboRandom = 10, ComboFixed = 11, RandomLetters = 12,
    FixedWordCount = 13, HalfWords = 14, FirstLetteExcludeEvent = 15, RandomExcludeEvent = 16)

namespace HintUsageTypeMapper
{
// By its exact name in the document; None for any other text.
HintUsageType Parse(std::string_view value);
}

struct HintUsageInfo
{
    ::GameType GameType = ::GameType::None;
    bool IsRewarded = false;
    HintUsageType UsageType = HintUsageType::None;
};

// How one kind of hint works in each mode, paid as usual or with a video.
struct HintUsagesConfig
{
    std::string BaseMode;
    std::string BaseModeRewarded;
    std::string RuvuvovodMode;
    std::string RuvuvovodModeRewarded;
    std::string CrosswordMode;
    std::string CrosswordModeRewarded;

    std::array<HintUsageInfo, 6> EnumerateUsages() const;
    void Fields(Archive& a);
};

class HintUsagesRemoteConfig : public JsonConfig<OrderedMap<HintType, HintUsagesConfig>>
{
public:
    HintUsagesRemoteConfig() : JsonConfig("hint_usages_config") {}

    void Check(const OrderedMap<HintType, HintUsagesConfig>& helpers) const override
    {
        RefuseIf(helpers.IsEmpty(), "there would be no helpers");
    }
};
