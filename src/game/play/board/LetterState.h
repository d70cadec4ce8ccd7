#pragma once

#include "game/play/judging/SelectWordResult.h"

#include <string>

// What the letters of a level show. Every state is a picture of its own: "panels/slot-found", "panels/pebble-found".
enum class LetterState
{
    Empty,
    // Being chosen.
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

// The picture of a slot or tile. Empty slots differ in deep water.
std::string SlotPicture(LetterState state, bool isDeep = false);
