#include "game/events/letters/stars/RedStarEventMechanicController.h"

#include "base/random/Random.h"
#include "game/events/letters/stars/StarWordEventMechanicController.h"
#include "game/events/machine/EventMechanicsConfigSet.h"

namespace
{
template <class T>
T* PickAny(const std::vector<T*>& items, Random& random)
{
    return items.empty() ? nullptr : items[size_t(random.Range(0, int(items.size())))];
}

// The closed letters that can get a star. A letter with a video badge is used only if it is the last closed one of its
// word.
std::vector<WordCharacterController*> FindPlacesForStar(const WordController& word)
{
    std::vector<WordCharacterController*> letters = word.HiddenCharacters();
    const bool isLast = letters.size() == 1;
    std::erase_if(
        letters,
        [&](const WordCharacterController* letter)
        {
            return letter->Info().EventMechanicType != EventMechanicType::None || !(letter->HasNoCellHint() || isLast);
        });
    return letters;
}
}

void RedStarEventMechanicController::Construct()
{
    Super::Construct();
    _bubbles.emplace(Pool(), Words().BoardCanvas());
}

void RedStarEventMechanicController::SetupLevelMechanic()
{
    std::vector<WordController*> words;
    for (const auto& word : Words().Words())
        if (!word->HasEventMechanic())
            words.push_back(word.Get());
    if (const WordController* word = PickAny(words, GetRandom()))
        if (WordCharacterController* letter = PickAny(word->HiddenCharacters(), GetRandom()))
            SpawnRedStar(*letter);
}

void RedStarEventMechanicController::SpawnRedStar(WordCharacterController& letter)
{
    LevelClear();
    letter.Info().EventMechanicType = EventMechanicType::RedStar;
    _usedRedStarView = PlaceView<RedStarCharacterEventMechanicView>(letter);
    _redStarBoardIndex = letter.Index();
    ShowTutorial(letter);
}

void RedStarEventMechanicController::CreditOpenedItems()
{
    if (!_usedRedStarView || _coinStars || !IsLetterOpen(_redStarBoardIndex))
        return;
    _coinStars.emplace();
    const int coins = _config->GetModel(EventMechanicType::RedStar).CoinValue;
    for (const WordController* word : Words().UnGuessedWords())
    {
        WordCharacterController* letter = PickAny(FindPlacesForStar(*word), GetRandom());
        if (!letter)
            continue;
        auto& star = _stars->SpawnStar(*letter, coins);
        star.SetShown(false);
        _coinStars->emplace(letter->Index(), star);
    }
}

void RedStarEventMechanicController::OnCharacterOpen(WordCharacterController& letter, bool)
{
    if (_usedRedStarView && letter.Index() == _redStarBoardIndex)
    {
        _usedRedStarView->HideView();
        ActivateMechanic(letter);
    }
    _bubbles->Fade(letter);
}

void RedStarEventMechanicController::ActivateMechanic(WordCharacterController& source)
{
    bool isFirst = true;
    for (const auto& [index, view] : _coinStars.value())
    {
        const auto show = [star = view](RedStarEventMechanicController&)
        {
            if (star)
                star->SetShown(true);
        };
        _bubbles->Send(source, *Words().GetCharacterByIndex(index), {this, show}, std::exchange(isFirst, false));
    }
    if (_coinStars->empty())
        return;
    Sounds().PlaySound(AudioName::BubbleFly);
    TrackMechanicUse();
}

void RedStarEventMechanicController::OnBoardResize()
{
    if (_usedRedStarView)
        FitToCell(*_usedRedStarView);
    _bubbles->Resize(BoardController().CellSize());
}

void RedStarEventMechanicController::LevelClear()
{
    if (_usedRedStarView)
        _usedRedStarView->HideView();
    _coinStars.reset();
    _bubbles->Clear();
}
