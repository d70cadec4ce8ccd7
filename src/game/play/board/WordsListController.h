#pragma once

#include "game/play/board/WordController.h"

class LevelEvents;
class PlayerProgressSettings;

// The target words on the board, in the order of the level.
class WordsListController : public Component
{
public:
    void Construct(LevelEvents& events);

    // Builds the words of a level, with the letters that are already open.
    void Setup(LevelInfo& level);
    void ClearWords();

    const std::vector<Ref<WordController>>& Words() const { return _words; }
    // The node that holds all words. Lifting it into another layer lifts the whole board.
    Node& BoardCanvas() const { return GetNode(); }
    bool IsAllWordsGuessed() const;
    // Empty when there is none.
    std::string GetFirstUnGuessedWord() const;
    // The words that still have a closed letter. A completely open word is missing, even if it is not guessed yet.
    std::vector<WordController*> UnGuessedWords() const;
    int UnGuessedWordsCount() const { return int(UnGuessedWords().size()); }
    bool HasAvailableHint() const { return !UnGuessedWords().empty(); }

    // Null when the word is not on the board or already guessed.
    WordController* GetGuessWord(const std::string& word) const;
    // Null unless all letters of the word are open and it is not guessed yet.
    WordController* GetOpenedWord(int row) const;
    // Null outside the board.
    WordCharacterController* GetCharacterByIndex(BoardIndex index) const;

    // The slot that draws this letter: at a crossing that is the one of the vertical word.
    WordCharacterController& GetShownSlot(WordCharacterController& slot) const;
    // A hint opens the letter, at a crossing in both words.
    void ShowHint(const CharacterInfo& letter);
    // Flashes a word that was found before.
    void OnWordAlreadyFound(const std::string& word);
    // Notes for the reminders how much of the level is left.
    void SaveProgress();

private:
    void SetupCrossword(const DepthSecretsLevelInfo& level);

    Service<GameEntitiesPool> _pool;
    Service<PlayerProgressSettings> _progress;
    std::vector<Ref<WordController>> _words;
};
