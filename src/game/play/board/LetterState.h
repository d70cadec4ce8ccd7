#pragma once

#include "game/play/judging/SelectWordResult.h"

#include <string>

// How a letter looks. Each state has its own pictures, such as "panels/slot-found" and "panels/pebble-found".
enum class LetterState
{
    Empty,
    // In the word that is being formed.
    Letter,
    Found,
    Hinted,
    // Found before.
    Repeat,
    Wrong,
    Extra
};

// How a judged word looks.
LetterState StateOf(SelectWordResult result);

// The picture of a slot or tile. Empty slots look different in a dive.
std::string SlotPicture(LetterState state, bool isDive = false);
