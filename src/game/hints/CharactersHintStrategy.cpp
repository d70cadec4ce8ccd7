#include "game/hints/CharactersHintStrategy.h"

#include "game/hints/effects/HintEffect.h"
#include "game/hints/selectors/HintBoard.h"
#include "kit/sound/SoundManager.h"

namespace
{
template <class Selector>
void PassLevelToSelector(Selector& selector, const HintLevel& level)
{
    if (auto* component = dynamic_cast<ILevelRequiredHintComponent*>(&selector))
        component->SetLevelInfo(level);
}

template <class Selector>
void ResetSelector(Selector* selector)
{
    if (auto* component = dynamic_cast<IStateableHintComponent*>(selector))
        component->ResetState();
}
}

CharactersHintStrategy& CharactersHintStrategy::WithWordSelector(
    std::unique_ptr<ICharacterHintWordsSelector> wordsSelector)
{
    _wordsSelector = std::move(wordsSelector);
    return *this;
}

CharactersHintStrategy& CharactersHintStrategy::WithCharsSelector(
    std::unique_ptr<ICharacterHintCharsSelector> charsSelector)
{
    _charsSelector = std::move(charsSelector);
    return *this;
}

CharactersHintStrategy& CharactersHintStrategy::WithParameters(std::function<int()> getCostCallback, bool isUnlocked)
{
    _getCostCallback = std::move(getCostCallback);
    _isUnlocked = isUnlocked;
    return *this;
}

CharactersHintStrategy& CharactersHintStrategy::WithTutorialMessage(Phrase tutorialMessage)
{
    _tutorialMessage = std::move(tutorialMessage);
    return *this;
}

CharactersHintStrategy& CharactersHintStrategy::WithAudio(AudioName audioName)
{
    _audioName = audioName;
    return *this;
}

void CharactersHintStrategy::UseHint(const HintUseInfo& hintUseInfo, const Callback<HintUsedInfo>& onHintUsed)
{
    _isUnlocked = true;
    if (_audioName)
        _sounds.PlaySound(*_audioName);
    const auto letters = GetCharactersForHint(*hintUseInfo.Words, *hintUseInfo.Level);
    if (letters.empty())
        return;
    HintEffect::OpenLetters(_pool, hintUseInfo, letters);
    onHintUsed({letters, hintUseInfo.Type});
}

std::vector<HintAffectedCharacterInfo> CharactersHintStrategy::GetCharactersForHint(
    const WordsListController& words, const LevelInfo& level)
{
    const HintBoard board(words, level);
    PassLevelToSelector(*_wordsSelector, board.Level);
    PassLevelToSelector(*_charsSelector, board.Level);
    return board.ToSlots(_charsSelector->SelectCharacters(_wordsSelector->SelectWordsToHint(board.Words)));
}

void CharactersHintStrategy::Reset()
{
    ResetSelector(_wordsSelector.get());
    ResetSelector(_charsSelector.get());
}
