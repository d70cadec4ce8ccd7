#pragma once

#include "kit/config/documents/JsonConfig.h"

// When a video may open a cell of the board.
struct RVCellHintConfig
{
    float CooldownSec = 0;
    int UseCountPerLevel = 0;
    int UnguessedWordsAmount = 0;
    bool IsUseLastWordSpecial = false;

    void Fields(Archive& a)
    {
        a("cooldown_sec", CooldownSec);
        a("use_count_per_level", UseCountPerLevel);
        a("unguessed_words_amount", UnguessedWordsAmount);
        a("is_use_last_word_special", IsUseLastWordSpecial);
    }
};

class RVCellHintRemoteConfig : public JsonConfig<RVCellHintConfig>
{
public:
    RVCellHintRemoteConfig() : JsonConfig("rv_cell_hint_config") {}
};
