#pragma once

// What the choice of a letter needs to know of a word on the board.
struct BoardWord
{
    int Length = 0;
    // Letters on which something of an event lies already.
    int MarkedLetters = 0;

    bool HasEventMechanic() const { return MarkedLetters > 0; }
};
