#include "game/events/letters/BaseEventMechanicController.h"

#include "base/text/Letters.h"
#include "engine/tweens/AnimationsManager.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/letters/EventMechanicTutorial.h"
#include "game/levels/LevelEvents.h"
#include "game/play/judging/GameplayController.h"

void BaseEventMechanicController::Construct()
{
    _events->OnLevelStart.Add(this, &BaseEventMechanicController::OnLevelStart);
    _events->OnBoardSaving.Add(this, &BaseEventMechanicController::CreditOpenedItems);
    _events->OnLevelClear.Add(this, &BaseEventMechanicController::LevelClear);
    _gameplay->OnWordFound.Add(this, &BaseEventMechanicController::OnWordFound);
    _gameplay->OnCharacterOpen.Add(this, &BaseEventMechanicController::OnLetterShown);
    _board->OnBoardLayout.Add(this, &BaseEventMechanicController::OnBoardResize);
}

void BaseEventMechanicController::Initialize(EventMechanicTutorial& tutorial, EventMechanicType type)
{
    _eventMechanicTutorial = &tutorial;
    _eventMechanicType = type;
    OnInitialize();
}

void BaseEventMechanicController::OnLetterShown(WordCharacterController* letter, bool isUseHint)
{
    CreditOpenedItems();
    OnCharacterOpen(*letter, isUseHint);
}

bool BaseEventMechanicController::IsLetterOpen(BoardIndex index) const
{
    const WordCharacterController* letter = _words->GetCharacterByIndex(index);
    return letter && letter->IsCharacterOpen();
}

void BaseEventMechanicController::OpenInSavedBoard(WordCharacterController& letter)
{
    if (!letter.IsCharacterOpen())
        letter.Info().IsHintPaid = true;
    letter.Info().SetCharacterOpen();
}

std::vector<BoardWord> BaseEventMechanicController::GetBoardWords() const
{
    const auto isMarked = [](const auto& letter)
    { return letter->Info().EventMechanicType != EventMechanicType::None; };
    std::vector<BoardWord> words;
    for (const auto& word : _words->Words())
        words.push_back({int(word->Characters().size()), int(std::ranges::count_if(word->Characters(), isMarked))});
    return words;
}

void BaseEventMechanicController::DelayLevelEnd(const Tween& animation)
{
    _animations->AddParallelAnimation(AnimationStreamType::EndGame, animation);
}

void BaseEventMechanicController::ShowTutorial(WordCharacterController& letter)
{
    const std::string word = ToUpper(_words->Words().at(size_t(letter.Index().Word))->GetWord());
    _eventMechanicTutorial->ShowTutorial(
        letter, _eventMechanicType, word, [self = Ref(this)] { return self && self->CanShowTutorial(); });
}

void BaseEventMechanicController::TrackMechanicUse()
{
    if (_levelInfo)
        _analytics->TrackUseEventMechanic(_eventMechanicType, *_levelInfo);
}
