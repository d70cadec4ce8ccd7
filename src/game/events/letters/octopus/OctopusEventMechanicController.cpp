#include "game/events/letters/octopus/OctopusEventMechanicController.h"

#include "base/random/Random.h"
#include "kit/sound/SoundManager.h"

std::optional<int> ChooseOctopusWord(const std::vector<BoardWord>& words, Random& random)
{
    const int count = int(words.size());
    // If two lengths are equally common, the one whose first word comes later wins.
    int bestLength = 0;
    ptrdiff_t bestCount = 0;
    std::set<int> seen;
    for (const BoardWord& word : words)
    {
        const ptrdiff_t sameLength = std::ranges::count(words, word.Length, &BoardWord::Length);
        if (word.Length < count && seen.insert(word.Length).second && sameLength >= bestCount)
            std::tie(bestLength, bestCount) = std::pair(word.Length, sameLength);
    }

    std::vector<int> rows;
    for (int row = 0; row < count; ++row)
        if (words[size_t(row)].Length == bestLength && !words[size_t(row)].HasEventMechanic())
            rows.push_back(row);
    if (rows.empty())
        return {};
    return rows[size_t(random.Range(0, int(rows.size())))];
}

void OctopusEventMechanicController::SetupLevelMechanic()
{
    const std::optional<int> row = ChooseOctopusWord(GetBoardWords(), GetRandom());
    if (row && !IsLetterOpen({*row, 0}))
        SpawnOctopus(*Words().GetCharacterByIndex({*row, 0}));
}

void OctopusEventMechanicController::SpawnOctopus(WordCharacterController& letter)
{
    LevelClear();
    letter.Info().EventMechanicType = EventMechanicType::Octopus;
    _usedOctopusView = PlaceView<OctopusCharacterEventMechanicView>(letter);
    _octopusBoardIndex = letter.Index();
    ShowTutorial(letter);
}

void OctopusEventMechanicController::OnWordFound(SelectWordResult result, const std::string&, bool isUseHint)
{
    if (result == SelectWordResult::Found && !isUseHint)
        MoveOctopus();
}

void OctopusEventMechanicController::MoveOctopus()
{
    // An octopus on an open letter is caught and no longer moves, even if that letter is still flying to its place.
    WordCharacterController* letter = Words().GetCharacterByIndex(_octopusBoardIndex);
    if (!_usedOctopusView || !letter || letter->IsCharacterOpen())
        return;

    letter->Info().EventMechanicType = EventMechanicType::None;
    do
        ++_octopusBoardIndex.Letter;
    while (IsLetterOpen(_octopusBoardIndex));

    if (WordCharacterController* next = Words().GetCharacterByIndex(_octopusBoardIndex))
    {
        next->Info().EventMechanicType = EventMechanicType::Octopus;
        _usedOctopusView->PlayMoveToNextCharacterAnimation(next->GetNode());
        return;
    }
    _usedOctopusView->GetNode().SetParent(Words().BoardCanvas(), Node::Keep::ScreenPlace);
    _usedOctopusView->PlayOutWordAnimation({});
}

void OctopusEventMechanicController::CreditOpenedItems()
{
    if (!_usedOctopusView || _targets || !IsLetterOpen(_octopusBoardIndex))
        return;
    _targets.emplace();
    const std::string character = Words().GetCharacterByIndex(_octopusBoardIndex)->Character();
    for (const WordController* word : Words().UnGuessedWords())
        for (WordCharacterController* letter : word->HiddenCharacters())
            if (letter->Character() == character)
            {
                OpenInSavedBoard(*letter);
                _targets->push_back(letter->Index());
            }
}

void OctopusEventMechanicController::OnCharacterOpen(WordCharacterController& letter, bool)
{
    if (_usedOctopusView && letter.Index() == _octopusBoardIndex)
    {
        _usedOctopusView->ResetView();
        ActivateMechanic(letter);
    }
    _bubbles->Fade(letter);
}

void OctopusEventMechanicController::ActivateMechanic(WordCharacterController& source)
{
    for (bool isFirst = true; const BoardIndex index : _targets.value())
    {
        WordCharacterController& letter = *Words().GetCharacterByIndex(index);
        const auto show = [target = PoolRef(letter)](OctopusEventMechanicController&)
        {
            if (target)
                target->PlayShowCharacterAnimation(LetterState::Hinted, true);
        };
        _bubbles->Send(source, letter, {this, show}, std::exchange(isFirst, false));
    }
    if (_targets->empty())
        return;
    Sounds().PlaySound(AudioName::BubbleFly);
    TrackMechanicUse();
}

void OctopusEventMechanicController::OnBoardResize()
{
    if (_usedOctopusView)
        FitToCell(*_usedOctopusView);
    _bubbles->Resize(BoardController().CellSize());
}

void OctopusEventMechanicController::LevelClear()
{
    if (_usedOctopusView)
        _usedOctopusView->ResetView();
    _targets.reset();
    _bubbles->Clear();
}
