#pragma once

#include "game/play/board/WordController.h"

class WordsListController;

// Keeps a crossword consistent: a letter that two words share is open in both.
namespace CrosswordBoardProcessingHelper
{
// Opens the letters of a word in the words that cross it. With forceAsHint they count as hints in words that are not
// guessed yet, and may complete them.
void TryOpenCharactersInIntersectingWords(
    const CrosswordModel& crossword, const std::vector<Ref<WordController>>& words, const std::string& word,
    bool forceAsHint, bool isAnimated);

// Flashes a word that was found before, also in the cells that a crossing word draws.
void HighlightWordAsFounded(const WordsListController& board, const std::string& word);
}
