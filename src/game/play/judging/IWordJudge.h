#pragma once

#include "game/play/judging/SelectWordResult.h"

class IWordController;

// Says at once what a word is, and answers the word itself, too.
class IWordJudge
{
public:
    virtual ~IWordJudge() = default;
    virtual SelectWordResult OnWordSelected(IWordController& word, bool isUseHint) = 0;
};
