#include "game/hints/hand/HintCursorMechanicController.h"

#include "base/text/Letters.h"
#include "engine/frame/Clocks.h"
#include "engine/input/InputController.h"
#include "game/analytics/AppAnalytics.h"
#include "game/hints/hand/RVHintMecanicController.h"
#include "game/levels/LevelEvents.h"
#include "game/play/board/WordsListController.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/GameplayController.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/screens/BlackScreen.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/hand/CursorView.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/SoundManager.h"

namespace
{
constexpr size_t MinWordLenght = 3;
constexpr double MinCursorSeconds = 0.5;

constexpr float CursorSize = 1.1f;
constexpr float CursorMoveDeltaY = 48;
constexpr float AlphaViewDuration = 1;
constexpr float StepCursorDuration = 1;
constexpr int ShowCursorCycles = 3;
// From there the tip of the finger just reaches its target without hiding it.
constexpr Vec2 CursorRestingPlace{6, -140};
}

void HintCursorMechanicController::Construct(
    IHintStrategiesService& strategies, InventoryController& inventory, GameplayController& gameplay,
    LevelEvents& events, InputController& input, HintCursorMechanicRemoteConfig& config)
{
    _resolver.emplace(inventory, strategies, _video);

    config.SubscribeAndApply(this, &HintCursorMechanicController::UpdateRemoteConfig);
    input.OnTouchEvent.Add(this, &HintCursorMechanicController::OnTouchEvent);
    events.OnLevelStart.Add(this, &HintCursorMechanicController::OnLevelStart);
    events.OnLevelClear.Add(this, &HintCursorMechanicController::OnLevelClear);
    events.OnLevelComplete.Add(_cellHint.Get(), &RVHintMecanicController::OnLevelComplete);
    gameplay.OnWordFound.Add(this, &HintCursorMechanicController::OnWordFound);
    gameplay.OnCharacterOpen.Add(this, &HintCursorMechanicController::OnCharacterOpen);
    _cellHint->OnHintViewLeaving.Add(this, &HintCursorMechanicController::RemoveCursor);
}

void HintCursorMechanicController::OnLevelStart()
{
    _currentWrongWordsCount = 0;
    ResetWaitingTimer();
    _cellHint->OnLevelStart();
}

void HintCursorMechanicController::OnLevelClear()
{
    RemoveCursor();
    _cellHint->OnLevelClear();
}

void HintCursorMechanicController::OnUpdate(float)
{
    if (_config.TimeForShowCursor > 0 && _nextCursorTime <= _clocks->Time() && _levels->IsPlaying())
        ShowHintCursor(true);
}

void HintCursorMechanicController::ResetWaitingTimer()
{
    _nextCursorTime = _clocks->Time() + _config.TimeForShowCursor;
}

void HintCursorMechanicController::OnTouchEvent()
{
    HideHintCursor();
    ResetWaitingTimer();
}

void HintCursorMechanicController::OnWordFound(SelectWordResult selectResult, const std::string& word)
{
    if (selectResult == SelectWordResult::Found || selectResult == SelectWordResult::ExtraWord)
    {
        _currentWrongWordsCount = 0;
        return ResetWaitingTimer();
    }
    if (selectResult != SelectWordResult::NotFound || CountCharacters(word) < MinWordLenght)
        return;
    if (_config.WrongWordAmount > 0 && ++_currentWrongWordsCount >= _config.WrongWordAmount)
    {
        ShowHintCursor(false);
        _currentWrongWordsCount = 0;
    }
}

void HintCursorMechanicController::OnCharacterOpen(WordCharacterController* characterController, bool isUseHint)
{
    _cellHint->OnCharacterOpen(*characterController);
    if (isUseHint)
        HideHintCursor();
}

void HintCursorMechanicController::OnEventElementMoveToCharacter(WordCharacterController& characterController)
{
    _cellHint->OnCharacterOpen(characterController);
}

bool HintCursorMechanicController::IsScreenCovered() const
{
    return _dialogs->IsExistDialogs() || _blackScreen->IsShown() ||
           _tutorials->HasAnyActiveTutorialExcept(
               {ShowTutorialEventType::OnEndLevel, ShowTutorialEventType::OnMainMenuEnable});
}

void HintCursorMechanicController::ShowHintCursor(bool isAppearByTime)
{
    ResetWaitingTimer();
    const HintType target = _resolver->DefineTargetHint(_player->CoinsCount, _words->UnGuessedWordsCount());
    if ((_cursorView && !_isCursorFading) || target == HintType::None || IsScreenCovered())
        return;

    const bool isReminder = _cellHint->IsEnabled() && !_cellHint->SpawnRVHintView();
    Node& anchor = _cellHint->IsActive() ? *_cellHint->HintViewRectTransform() : *_hintsRectTransformsMap.at(target);
    // The helper's button may be hidden in this mode.
    if (!anchor.IsActiveInTree())
        return;
    _sounds->PlaySound(isReminder ? AudioName::RVHintCursorShow : AudioName::DialogNotificationIn);
    PlayCursor(anchor, target == HintType::Hint3);
    if (isAppearByTime)
        _analytics->TrackHintCursorMechanicTimeAppear();
    else
        _analytics->TrackHintCursorMechanicInputAppear();
}

void HintCursorMechanicController::PlayCursor(Node& anchor, bool isFromAbove)
{
    RemoveCursor();
    _hintCursorShowStartTime = _clocks->Time();
    _cursorView = _pool->GetFromPool<CursorView>(CursorSize, anchor);
    _cursorView->SetSorting(Layer::Foreground, 0);
    Node& hand = _cursorView->GetNode();
    hand.SetName("HintHand");
    hand.SetPosition(CursorRestingPlace * (isFromAbove ? -1.f : 1.f));
    hand.SetRotation(isFromAbove ? 180 : 0);

    Sequence pointing;
    pointing.Append(_cursorView->ShowView(AlphaViewDuration))
        .Append(_cursorView->PlayAnimation(CursorMoveDeltaY, StepCursorDuration, ShowCursorCycles))
        .AppendCallback(this, &HintCursorMechanicController::HideHintCursor);
    _cursorAnimation = pointing;
}

void HintCursorMechanicController::HideHintCursor()
{
    if (!_cursorView || _isCursorFading || _clocks->Time() - _hintCursorShowStartTime < MinCursorSeconds)
        return;
    _isCursorFading = true;
    _cursorAnimation.Kill();
    // Fade from the current opacity: the hand may still be appearing.
    _cursorAnimation =
        Tween::Fade(_cursorView, 0, AlphaViewDuration).OnComplete(this, &HintCursorMechanicController::RemoveCursor);
}

void HintCursorMechanicController::RemoveCursor()
{
    if (!_cursorView)
        return;
    _isCursorFading = false;
    _cursorAnimation.Kill();
    Node& hand = _cursorView->GetNode();
    hand.SetName("CursorView");
    hand.SetPosition({});
    hand.SetRotation(0);
    hand.SetOpacity(1);
    _pool->ReturnToPool(*std::exchange(_cursorView, nullptr));
}
