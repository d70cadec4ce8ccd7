#include "game/play/board/WordsListController.h"

#include "base/collections/Search.h"
#include "base/math/Arithmetic.h"
#include "base/text/Letters.h"
#include "game/levels/LevelEvents.h"
#include "game/play/board/CrosswordBoardProcessingHelper.h"
#include "game/progress/PlayerProgressSettings.h"

#include <algorithm>

void WordsListController::Construct(LevelEvents& events)
{
    events.OnLevelClear.Add(this, &WordsListController::ClearWords);
}

void WordsListController::Setup(LevelInfo& level)
{
    ClearWords();
    const auto* crossword = dynamic_cast<const DepthSecretsLevelInfo*>(&level);
    for (const auto& info : level.WordInfos())
    {
        auto& word = _pool->GetFromPool<WordController>(GetNode());
        word.Setup(int(_words.size()), info, crossword != nullptr);
        _words.emplace_back(word);
    }
    if (crossword)
        SetupCrossword(*crossword);
    SaveProgress();
}

// Draws each cell only once, and opens the letters of guessed words in the words that cross them.
void WordsListController::SetupCrossword(const DepthSecretsLevelInfo& level)
{
    for (const auto& [hidden, shown] : level.HiddenToShownCharacters)
        GetCharacterByIndex(hidden)->ChangeContentEnabled(false);
    for (const auto& word : _words)
    {
        const CrosswordWordModel* model = level.Crossword.FindWord(word->GetWord());
        if (model && !model->IsHorizontal)
            word->GetNode().MoveToFront();
    }
    if (IsAllWordsGuessed())
        return;
    for (const auto& word : _words)
        if (word->IsGuessed())
            CrosswordBoardProcessingHelper::TryOpenCharactersInIntersectingWords(
                level.Crossword, _words, word->GetWord(), false, false);
}

void WordsListController::ClearWords()
{
    for (const auto& word : _words)
        _pool->ReturnToPool(*word);
    _words.clear();
}

bool WordsListController::IsAllWordsGuessed() const
{
    return std::all_of(_words.begin(), _words.end(), [](const auto& word) { return word->IsGuessed(); });
}

std::string WordsListController::GetFirstUnGuessedWord() const
{
    const int row = IndexWhere(_words, [](const auto& word) { return !word->IsGuessed(); });
    return row < 0 ? "" : _words[size_t(row)]->GetWord();
}

std::vector<WordController*> WordsListController::UnGuessedWords() const
{
    std::vector<WordController*> words;
    for (const auto& word : _words)
        if (word->HasHiddenCharacter())
            words.push_back(word.Get());
    return words;
}

WordController* WordsListController::GetGuessWord(const std::string& word) const
{
    const int row = IndexWhere(_words, [&](const auto& other) { return other->GetWord() == word; });
    return row < 0 || _words[size_t(row)]->IsGuessed() ? nullptr : _words[size_t(row)].Get();
}

WordController* WordsListController::GetOpenedWord(int row) const
{
    if (row < 0 || row >= int(_words.size()))
        return nullptr;
    WordController* word = _words[size_t(row)].Get();
    return word->IsGuessed() || word->HasHiddenCharacter() ? nullptr : word;
}

WordCharacterController* WordsListController::GetCharacterByIndex(BoardIndex index) const
{
    if (index.Word < 0 || index.Word >= int(_words.size()))
        return nullptr;
    const auto& letters = _words[size_t(index.Word)]->Characters();
    return index.Letter < 0 || index.Letter >= int(letters.size()) ? nullptr : letters[size_t(index.Letter)].Get();
}

WordCharacterController& WordsListController::GetShownSlot(WordCharacterController& slot) const
{
    for (const auto& word : _words)
        for (const auto& other : word->Characters())
            if (&other->Info() == &slot.Info() && other->IsContentEnabled())
                return *other;
    return slot;
}

void WordsListController::ShowHint(const CharacterInfo& letter)
{
    for (const auto& word : _words)
        for (const auto& slot : word->Characters())
            if (&slot->Info() == &letter)
                word->OnShowHint(slot->Index().Letter);
}

void WordsListController::OnWordAlreadyFound(const std::string& word)
{
    for (const auto& other : _words)
        if (EqualIgnoringCase(other->GetWord(), word))
            other->PlayPulseAnimation(LetterState::Repeat);
}

void WordsListController::SaveProgress()
{
    const float all = float(_words.size());
    _progress->WordsCount = int(_words.size());
    _progress->UngessedWordsPercent = _words.empty() ? 0 : RoundToInt(float(UnGuessedWords().size()) / all * 100.f);
}
