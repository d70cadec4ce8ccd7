#include "game/events/letters/fishes/FishesEventMechanicController.h"

#include "game/events/letters/fishes/FishesPlacement.h"

namespace
{
// One fish swims up from row to row, the other one down.
constexpr int FishMoveDirections[]{-1, 1};
}

void FishesEventMechanicController::SetupLevelMechanic()
{
    const auto index =
        FishesPlacement::ChooseLetter(BoardController().WordsLenghtMatrix(), GetBoardWords(), GetRandom());
    WordCharacterController* letter = index ? Words().GetCharacterByIndex(*index) : nullptr;
    if (letter && !letter->IsCharacterOpen())
        SpawnFishes(*letter);
}

void FishesEventMechanicController::SpawnFishes(WordCharacterController& letter)
{
    LevelClear();
    letter.Info().EventMechanicType = EventMechanicType::TwoFishes;
    _fishesView = PlaceView<FishesCharacterEventMechanicView>(letter);
    _fishesBoardIndex = letter.Index();
    ShowTutorial(letter);
}

void FishesEventMechanicController::CreditOpenedItems()
{
    if (!_fishesView || !_paths.empty() || !IsLetterOpen(_fishesBoardIndex))
        return;
    for (const int direction : FishMoveDirections)
    {
        _paths[direction] = GetPathCharactersControllers(direction, _fishesBoardIndex);
        for (WordCharacterController* letter : _paths[direction])
            OpenInSavedBoard(*letter);
    }
}

void FishesEventMechanicController::OnCharacterOpen(WordCharacterController& letter, bool)
{
    if (!_fishesView || letter.Index() != _fishesBoardIndex)
        return;
    _fishesView->HideView();
    ActivateMechanic(letter);
}

void FishesEventMechanicController::ActivateMechanic(WordCharacterController& source)
{
    for (const auto& [direction, path] : _paths)
    {
        auto& fish =
            Pool().GetFromPool<MovableFishEventMechanicView>(source.GetNode().WorldPosition(), Words().BoardCanvas());
        FitToCell(fish);
        fish.SetDirection(direction < 0);
        _movableFishes.emplace_back(fish);
        DelayLevelEnd(
            fish.PlayMoveByCharactersPathAnimation(path, {this, &FishesEventMechanicController::OnCharacterPassed}));
    }
    Sounds().PlaySound(AudioName::TwoFishesMovement);
    TrackMechanicUse();
}

// The letters on a fish's way, up to the end of the column or to a word that is too short.
std::vector<WordCharacterController*> FishesEventMechanicController::GetPathCharactersControllers(
    int direction, BoardIndex start) const
{
    const auto [first, last] =
        FishesPlacement::CalculateFishesPathBoundaries(BoardController().WordsLenghtMatrix(), start.Word);
    std::vector<WordCharacterController*> path;
    for (int word = start.Word + direction; word >= first && word <= last; word += direction)
    {
        WordCharacterController* letter = Words().GetCharacterByIndex({word, start.Letter});
        if (!letter)
            break;
        path.push_back(letter);
    }
    return path;
}

void FishesEventMechanicController::OnCharacterPassed(WordCharacterController* letter)
{
    letter->PlayShowCharacterAnimation(LetterState::Hinted, true);
    _letterSound.Play(Sounds(), AudioName::TwoFishesLetterOpen);
}

void FishesEventMechanicController::OnBoardResize()
{
    if (_fishesView)
        FitToCell(*_fishesView);
    for (const auto& fish : _movableFishes)
        if (fish)
            FitToCell(*fish);
}

void FishesEventMechanicController::LevelClear()
{
    if (_fishesView)
        _fishesView->HideView();
    _paths.clear();
    for (const auto& fish : std::exchange(_movableFishes, {}))
        if (fish)
            fish->ResetView();
}
