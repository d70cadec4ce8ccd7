#pragma once

#include "game/play/board/WordCharacterController.h"
#include "game/play/judging/IWordController.h"

class WordDescriptionOpener;

// A target word on the board: a row or column of slots. It can be judged like a chosen word when hints have opened it.
class WordController : public PoolableGameEntity, public IWordController
{
public:
    static WordController& Build(Node& parent);

    void Setup(int row, std::shared_ptr<WordInfo> word, bool isDeep);

    // In the order of the letters.
    const std::vector<Ref<WordCharacterController>>& Characters() const { return _characters; }
    const ::WordInfo& Info() const { return *_word; }
    bool IsGuessed() const { return _word->IsGuessed; }
    bool HasHiddenCharacter() const { return _word->HasHiddenCharacter(); }
    bool HasOpenedCharacter() const { return !OpenedCharacters().empty(); }
    // By what is saved, whether the letter has appeared or still flies.
    std::vector<WordCharacterController*> OpenedCharacters() const { return FindCharacters(true); }
    std::vector<WordCharacterController*> HiddenCharacters() const { return FindCharacters(false); }
    // Something of an event lies on one of its letters.
    bool HasEventMechanic() const;
    // Whether finding the word lets a letter appear.
    bool HasCharacterToShow() const;

    // From the upper left corner of the board, y up.
    void LayoutCharacters(Vec2 position, Vec2 size, float cellSize, Vec2 step);

    // A hint opens a letter; a negative number means the first closed one. Guessed words need none.
    void OnShowHint(int letter);
    // A letter that a found word has brought; it may complete this word, too.
    void OpenCharacterAsHint(int letter);
    // The same on a board that is only built up again: nobody is told.
    void OpenCharacter(int letter, bool isAnimated);
    void PlayPulseAnimation(LetterState state);
    // Points at the letters, one after the other.
    Sequence SetHighlight();

    std::string GetWord() const override { return _word->Word; }
    Vec2 GetSpawnEffectsAnchor() const override;
    void ReleaseCharacters(SelectWordResult) override {}
    // The row accepts itself: its letters are there already.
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
