#pragma once

#include "game/play/judging/SelectWordResult.h"

#include <string>
#include <string_view>

class LevelInfo;

constexpr int MinExtraWordLength = 3;

// The answer to a word that the player has tried.
struct WordVerdict
{
    SelectWordResult Result = SelectWordResult::NotFound;
    // In lower case, as the level keeps its words.
    std::string Word;
    // Only for a found word: its place on the board, and how many of its letters were open before.
    int Row = -1;
    int OpenLetters = 0;
    // No word was found since the last hint.
    bool IsAfterHint = false;
};

// Judges a word that the player tries, without changing anything.
WordVerdict JudgeWord(const LevelInfo& level, std::string_view word);
