#include "game/daily/level/DailyLevelElementsController.h"

#include "base/random/Picks.h"
#include "base/text/Letters.h"
#include "engine/tweens/AnimationsManager.h"
#include "game/daily/DailyLevelConfig.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/daily/level/DailyFishView.h"
#include "game/daily/level/FishRules.h"
#include "game/hints/hand/HintCursorMechanicController.h"
#include "game/levels/DailyLevelInfo.h"
#include "game/levels/LevelEvents.h"
#include "game/play/board/WordsBoardController.h"
#include "game/play/board/WordsListController.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/GameplayController.h"
#include "kit/sound/SoundManager.h"

void DailyLevelElementsController::Construct(LevelEvents& events)
{
    _gameplay->OnWordFound.Add(this, &DailyLevelElementsController::OnWordFound);
    _gameplay->OnCharacterOpen.Add(this, &DailyLevelElementsController::OnCharacterOpen);
    events.OnLevelClear.Add(this, &DailyLevelElementsController::OnLevelClear);
    _board->OnBoardLayout.Add(this, &DailyLevelElementsController::OnBoardResize);
}

void DailyLevelElementsController::SetupDailyLevelController(
    const DailyLevelInfo& level, const DailyLevelConfigInfo& info)
{
    OnLevelClear();
    _minCountFishes = info.MinCountFishes;
    if (level.IsLevelStarted)
        RestoreFishElements();
    else
        CreateFishElements(info.StartFishCount);
}

void DailyLevelElementsController::TryHideTutorial()
{
    _tutorial->TryHide();
}

void DailyLevelElementsController::CreateFishElements(int startFishCount)
{
    Letters letters = GetRandomItems(FindSuitableCharactersControllers(startFishCount), startFishCount, *_random);
    if (letters.empty())
        return;
    Sequence sequence;
    for (size_t i = 0; i < letters.size(); ++i)
        sequence.Insert(double(i) * DailyFishView::Config.DelayToSpawnFish, GetFishSpawnAnimation(letters[i], i == 0));
    _appearing = sequence.HoldInput(*_input, *this);
    _animations->AddAnimation(AnimationStreamType::StartGame, sequence);

    const std::string word = _words->Words().at(size_t(letters.front()->Index().Word))->GetWord();
    _tutorial->ShowTutorial(*letters.front(), ToUpper(word), [appearing = _appearing] { return appearing.IsEnded(); });
}

void DailyLevelElementsController::RestoreFishElements()
{
    for (const WordController* word : _words->UnGuessedWords())
        for (const auto& letter : word->Characters())
            if (letter->Info().HasDailyFish())
            {
                SpawnFish(*letter, letter->Info().DailyFishSpriteIndex);
                break;
            }
}

DailyLevelElementsController::Letters DailyLevelElementsController::FindSuitableCharactersControllers(
    int startFishCount)
{
    std::vector<int> lengths;
    for (const auto& word : _words->Words())
        lengths.push_back(int(word->Characters().size()));
    const StartFishWords start = FindStartFishWords(lengths, startFishCount);

    Letters letters;
    for (const int row : start.Words)
    {
        const WordController& word = *_words->Words()[size_t(row)];
        if (auto* letter =
                GetRandomItem(start.HaveSameLength ? LettersForFish(word) : word.HiddenCharacters(), *_random))
            letters.push_back(letter);
    }
    return letters;
}

void DailyLevelElementsController::AddNewFish()
{
    if (!CanAddFish(_settings->StartedLevelData.Get().CollectedFishesCount, int(_fishes.size()), _minCountFishes))
        return;
    std::vector<WordController*> candidates = _words->UnGuessedWords();
    for (const auto& [key, fish] : _fishes)
        std::erase(candidates, _words->Words().at(size_t(key.first)).Get());
    if (const WordController* word = GetRandomItem(candidates, *_random))
        if (WordCharacterController* letter = GetRandomItem(LettersForFish(*word), *_random))
            GetFishSpawnAnimation(letter, true);
}

Sequence DailyLevelElementsController::GetFishSpawnAnimation(WordCharacterController*& fishLetter, bool isPlaySound)
{
    WordCharacterController* letterToOpen = ChooseLetterToOpen(fishLetter);
    const Sequence sequence = SpawnFish(*fishLetter, PickPicture()).PlayAppearAnimation(isPlaySound);
    if (!letterToOpen)
        return sequence;
    letterToOpen->Info().IsCharacterOpen = true;
    const auto show = [letter = PoolRef(*letterToOpen)](SoundManager& sounds)
    {
        if (!letter || letter->IsCharacterShown())
            return;
        sounds.PlaySound(AudioName::HintNextCharacter);
        letter->PlayShowCharacterAnimation(LetterState::Hinted, false);
    };
    return sequence.AppendCallback(_sounds.Get(), show);
}

WordCharacterController* DailyLevelElementsController::ChooseLetterToOpen(WordCharacterController*& fishLetter)
{
    const LetterOpeningMode mode = LetterOpeningAdapter::Convert(_config->GetConfigData().LetterOpeningMode);
    Letters hidden = _words->Words().at(size_t(fishLetter->Index().Word))->HiddenCharacters();
    if (mode == LetterOpeningMode::NoLetter || hidden.size() < 2)
        return nullptr;
    if (mode == LetterOpeningMode::RandomLetter)
    {
        std::erase(hidden, fishLetter);
        hidden = Shuffle(hidden, *_random);
    }
    std::stable_partition(hidden.begin(), hidden.end(), [](const auto* letter) { return letter->HasNoCellHint(); });
    if (hidden.front() == fishLetter)
        fishLetter = hidden[1];
    return hidden.front();
}

DailyFishView& DailyLevelElementsController::SpawnFish(WordCharacterController& letter, int pictureIndex)
{
    std::erase(_fishSpriteIndexes, pictureIndex);
    auto& fish = _pool->GetFromPool<DailyFishView>(letter.GetNode());
    fish.SetupFishView(pictureIndex, _board->CellSize());
    PutFish(fish, letter);
    return fish;
}

void DailyLevelElementsController::PutFish(DailyFishView& fish, WordCharacterController& letter)
{
    if (const auto before = std::exchange(_fishes[{letter.Index().Word, letter.Index().Letter}], fish))
        _pool->ReturnToPool(*before);
    letter.Info().DailyFishSpriteIndex = fish.FishSpriteIndex();
    _hand->OnEventElementMoveToCharacter(letter);
}

bool DailyLevelElementsController::TryMoveFish(DailyFishView& fish, BoardIndex from, int distance)
{
    WordCharacterController* letter = _words->GetCharacterByIndex({from.Word, from.Letter + distance});
    if (!letter || letter->IsCharacterOpen() || !CanCarryFish(*letter))
        return false;
    distance > 0 ? fish.PlayMoveForwardAnimation(letter->GetNode()) : fish.PlayMoveBackAnimation(letter->GetNode());
    PutFish(fish, *letter);
    return true;
}

int DailyLevelElementsController::PickPicture()
{
    if (_fishSpriteIndexes.empty())
        for (size_t i = 0; i < DailyFishView::Config.FishSprites.size(); ++i)
            _fishSpriteIndexes.push_back(int(i));
    return GetRandomItem(_fishSpriteIndexes, *_random);
}

bool DailyLevelElementsController::CanCarryFish(const WordCharacterController& letter) const
{
    return letter.HasNoCellHint() || _words->Words().at(size_t(letter.Index().Word))->HiddenCharacters().size() == 1;
}

DailyLevelElementsController::Letters DailyLevelElementsController::LettersForFish(const WordController& word) const
{
    Letters letters = word.HiddenCharacters();
    std::erase_if(letters, [this](const auto* letter) { return !CanCarryFish(*letter); });
    return letters;
}

void DailyLevelElementsController::OnWordFound(SelectWordResult result, const std::string& text)
{
    if (result != SelectWordResult::Found || _levels->GameType() != GameType::Ruvuvovod)
        return;
    const auto isOnWord = [&](const auto& fish)
    { return EqualIgnoringCase(_words->Words().at(size_t(fish.first.first))->GetWord(), text); };
    const auto caught = std::ranges::find_if(_fishes, isOnWord);
    if (caught == _fishes.end())
        return OnFoundWordWithoutFish();
    const auto [key, fish] = *caught;
    OnFishCollect(fish.Get());
    AddNewFish();
    _fishes.erase(key);
}

void DailyLevelElementsController::OnCharacterOpen(WordCharacterController* letter, bool isUseHint)
{
    if (!isUseHint)
        return;
    const BoardIndex index = letter->Index();
    const auto entry = _fishes.extract({index.Word, index.Letter});
    if (!entry)
        return;
    DailyFishView& fish = *entry.mapped();
    const int length = int(_words->Words().at(size_t(index.Word))->Characters().size());
    for (int distance = 1; distance < length; ++distance)
        if (TryMoveFish(fish, index, distance) || TryMoveFish(fish, index, -distance))
            return;
    AddNewFish();
    OnFishCollect(&fish);
}

void DailyLevelElementsController::OnLevelClear()
{
    _appearing.Kill();
    _fishSpriteIndexes.clear();
    for (const auto& [key, fish] : std::exchange(_fishes, {}))
        _pool->ReturnToPool(*fish);
}

void DailyLevelElementsController::OnBoardResize()
{
    for (const auto& [key, fish] : _fishes)
        fish->GetNode().SetSize(_board->CellSize());
}
