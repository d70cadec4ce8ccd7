#pragma once

#include "game/play/board/WordController.h"

class LevelEvents;
class PlayerProgressSettings;

// The target words on the board, in the order of the level.
class WordsListController : public Component
{
public:
    void Construct(LevelEvents& events);

    // Builds the rows of a level, as far as it was played.
    void Setup(LevelInfo& level);
    void ClearWords();

    const std::vector<Ref<WordController>>& Words() const { return _words; }
    // Holds all rows: whoever lifts it into another layer lifts the board.
    Node& BoardCanvas() const { return GetNode(); }
    bool IsAllWordsGuessed() const;
    // Empty when there is none.
    std::string GetFirstUnGuessedWord() const;
    // Those with a closed letter, whether they are guessed or not.
    std::vector<WordController*> UnGuessedWords() const;
    int UnGuessedWordsCount() const { return int(UnGuessedWords().size()); }
    bool HasAvailableHint() const { return !UnGuessedWords().empty(); }

    // Null when the word is not on the board or guessed.
    WordController* GetGuessWord(const std::string& word) const;
    // Null unless the word is open and not guessed yet.
    WordController* GetOpenedWord(int row) const;
    // Null outside the board.
    WordCharacterController* GetCharacterByIndex(BoardIndex index) const;

    // The slot that draws this letter: at a crossing that is the one of the vertical word.
    WordCharacterController& GetShownSlot(WordCharacterController& slot) const;
    // A hint opens the letter, at a crossing in both words.
    void ShowHint(const CharacterInfo& letter);
    // Shows where the word stands.
    void OnWordAlreadyFound(const std::string& word);
    // Notes for the reminders how much of the level is left.
    void SaveProgress();

private:
    void SetupCrossword(const DepthSecretsLevelInfo& level);

    Service<GameEntitiesPool> _pool;
    Service<PlayerProgressSettings> _progress;
    std::vector<Ref<WordController>> _words;
};
