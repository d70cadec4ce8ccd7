#pragma once

#include "base/events/Callback.h"
#include "base/geometry/Geometry.h"
#include "game/play/judging/SelectWordResult.h"

#include <string>

class WordController;

// A word that can be judged: the tiles that the finger has chosen, or a row whose last letter was opened without a
// swipe.
class IWordController
{
public:
    virtual ~IWordController() = default;

    virtual std::string GetWord() const = 0;
    // Where the word's effects start, in world coordinates.
    virtual Vec2 GetSpawnEffectsAnchor() const = 0;
    // Called for every result except Found. Tiles show the result and disappear; a row of the board stays as it is.
    virtual void ReleaseCharacters(SelectWordResult result) = 0;
    // Moves the letters to the row. Calls back once, when the first letter has landed.
    virtual void AcceptWord(WordController& row, Callback<> onComplete) = 0;
};
