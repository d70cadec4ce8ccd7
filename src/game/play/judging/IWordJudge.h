#pragma once

#include "game/play/judging/SelectWordResult.h"

class IWordController;

// Judges a word at once, and passes the result on to the word itself.
class IWordJudge
{
public:
    virtual ~IWordJudge() = default;
    virtual SelectWordResult OnWordSelected(IWordController& word, bool isUseHint) = 0;
};
