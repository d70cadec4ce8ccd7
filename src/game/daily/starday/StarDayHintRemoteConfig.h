#pragma once

#include "game/hints/HintPaymentType.h"
#include "kit/config/documents/JsonConfig.h"

// Which words get stars: every second one, or some round the middle of the board.
ENUM(SpawnMode, HalfWords = 0, FixedWordsCount = 1)

struct StarDaySpawnConfig
{
    ::SpawnMode SpawnMode = ::SpawnMode::HalfWords;
    // For FixedWordsCount: the largest share of the words that gets stars, from 0 to 1.
    float RelativeWordsCount = 0;
    int StarCoins = 0;

    void Check() const
    {
        RefuseIf(RelativeWordsCount < 0 || RelativeWordsCount > 1, "the share of the words is not from 0 to 1");
        RefuseIf(StarCoins < 0, "a star costs coins");
    }

    void Fields(Archive& a)
    {
        a("spawn_mode", SpawnMode);
        a("relative_words_count", RelativeWordsCount);
        a("star_coins", StarCoins);
    }
};

// Only the entry "Free" is read. Starfish from the bag use it as well, but with the SpawnMode of
// HintUsagesRemoteConfig.
class StarDayHintRemoteConfig : public JsonConfig<OrderedMap<HintPaymentType, StarDaySpawnConfig>>
{
public:
    StarDayHintRemoteConfig() : JsonConfig("star_day_hint_config") {}

    void Check(const OrderedMap<HintPaymentType, StarDaySpawnConfig>& configs) const override
    {
        RefuseIf(!configs.Contains(HintPaymentType::Free), "\"Free\" is missing");
    }
};
