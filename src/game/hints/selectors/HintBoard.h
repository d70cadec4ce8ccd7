#pragma once

#include "game/hints/HintUsedInfo.h"
#include "game/hints/selectors/HintSelectors.h"

class LevelInfo;
class WordsListController;

// The board as selectors see it. Also finds the slots of the letters that they choose.
class HintBoard
{
public:
    HintBoard(const WordsListController& rows, const LevelInfo& level);

    BoardWords Words;
    HintLevel Level;

    std::vector<HintAffectedCharacterInfo> ToSlots(const HintLetters& letters) const;

private:
    const WordsListController& _rows;
};
