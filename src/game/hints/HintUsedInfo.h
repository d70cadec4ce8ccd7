#pragma once

#include "base/objects/Ref.h"
#include "game/levels/HintType.h"

class WordController;

// A letter in the row of a word.
struct HintAffectedCharacterInfo
{
    Ref<WordController> Word;
    int CharIndex = 0;

    bool operator==(const HintAffectedCharacterInfo&) const = default;
};

struct HintUsedInfo
{
    std::vector<HintAffectedCharacterInfo> AffectedCharacters;
    HintType Type = HintType::None;
};
