#pragma once

#include "game/play/board/WordCharacterController.h"
#include "game/play/judging/IWordController.h"

class WordDescriptionOpener;

// A target word on the board: a row or column of slots. It can be judged like a chosen word when hints, events or
// crossing words have opened all its letters.
class WordController : public PoolableGameEntity, public IWordController
{
public:
    static WordController& Build(Node& parent);

    void Setup(int row, std::shared_ptr<WordInfo> word, bool isDive);

    const std::vector<Ref<WordCharacterController>>& Characters() const { return _characters; }
    const ::WordInfo& Info() const { return *_word; }
    bool IsGuessed() const { return _word->IsGuessed; }
    bool HasHiddenCharacter() const { return _word->HasHiddenCharacter(); }
    bool HasOpenedCharacter() const { return !OpenedCharacters().empty(); }
    // These two go by the saved state: a letter that is still flying counts as open.
    std::vector<WordCharacterController*> OpenedCharacters() const { return FindCharacters(true); }
    std::vector<WordCharacterController*> HiddenCharacters() const { return FindCharacters(false); }
    // Whether one of the letters carries an event's item.
    bool HasEventMechanic() const;
    // Whether one of the letters has yet to appear.
    bool HasCharacterToShow() const;

    // position is measured from the upper left corner of the board, with y pointing up.
    void LayoutCharacters(Vec2 position, Vec2 size, float cellSize, Vec2 step);

    // Opens a letter for a hint; a negative index means the first closed one. Does nothing for guessed words.
    void OnShowHint(int letter);
    // Opens a letter that a crossing word has brought. This may complete the word.
    void OpenCharacterAsHint(int letter);
    // Shows a letter without reporting it, for guessed words and for a board that is being restored.
    void OpenCharacter(int letter, bool isAnimated);
    void PlayPulseAnimation(LetterState state);
    // Points at the letters, one after the other.
    Sequence SetHighlight();

    std::string GetWord() const override { return _word->Word; }
    Vec2 GetSpawnEffectsAnchor() const override;
    void ReleaseCharacters(SelectWordResult) override {}
    // Called when the word was completed without a swipe, for example by hints: its letters are already in place.
    void AcceptWord(WordController& row, Callback<> onComplete) override;

    void OnReset() override;

private:
    WordCharacterController* Find(int letter) const;
    std::vector<WordCharacterController*> FindCharacters(bool isOpen) const;
    void OnWordClick();

    Service<GameEntitiesPool> _pool;
    Service<WordDescriptionOpener> _descriptions;
    std::shared_ptr<::WordInfo> _word;
    std::vector<Ref<WordCharacterController>> _characters;
};
