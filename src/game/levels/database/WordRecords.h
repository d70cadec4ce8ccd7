#pragma once

#include "game/levels/CrosswordModel.h"

// A word in a level document.
struct CommonWordData
{
    std::string Word;

    void Fields(Archive& a) { a("w", Word); }
};

struct CrosswordWordData
{
    std::string Word;
    bool IsHorizontal = false;
    CrosswordCell Position;

    void Fields(Archive& a)
    {
        a("w", Word);
        a("h", IsHorizontal);
        a("p", Position);
    }
};
