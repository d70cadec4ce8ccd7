#pragma once

// What mechanics need to know about a word on the board when they choose a letter for an item.
struct BoardWord
{
    int Length = 0;
    // The number of letters that already carry an item.
    int MarkedLetters = 0;

    bool HasEventMechanic() const { return MarkedLetters > 0; }
};
