#pragma once

#include "game/analytics/SkillSegmentType.h"
#include "kit/config/documents/JsonConfig.h"

// For which levels a script may change the words, and how much for which players.
struct LevelBalanceSystemConfig
{
    bool IsEnabled = false;
    // The range includes both levels.
    int StartLevelId = 0;
    int EndLevelId = 0;
    // Levels with this many words or fewer stay unchanged.
    int LevelWordCountMin = 0;
    OrderedMap<SkillSegmentType, float> SegmentRate;
    OrderedMap<SkillSegmentType, bool> UseHardestWordsFirst;

    void Fields(Archive& a)
    {
        a("enabled", IsEnabled);
        a("start_level", StartLevelId);
        a("end_level", EndLevelId);
        a("level_word_count_min", LevelWordCountMin);
        a("segment_rate", SegmentRate);
        a("use_hardest_words_first", UseHardestWordsFirst);
    }
};

class LevelBalanceSystemRemoteConfig : public JsonConfig<LevelBalanceSystemConfig>
{
public:
    LevelBalanceSystemRemoteConfig() : JsonConfig("lbs_config") {}
};
