#pragma once

#include "base/events/Callback.h"
#include "base/geometry/Geometry.h"
#include "game/play/judging/SelectWordResult.h"

#include <string>

class WordController;

// A word that can be judged: the tiles that the finger has chosen, or a row whose last letter a hint has opened.
class IWordController
{
public:
    virtual ~IWordController() = default;

    virtual std::string GetWord() const = 0;
    // Where effects of the word begin, in the world.
    virtual Vec2 GetSpawnEffectsAnchor() const = 0;
    // It was none of the words to find: shows what it was, then lets the letters go.
    virtual void ReleaseCharacters(SelectWordResult result) = 0;
    // Brings the letters into that row. Calls back once, when the first one is there.
    virtual void AcceptWord(WordController& row, Callback<> onComplete) = 0;
};
