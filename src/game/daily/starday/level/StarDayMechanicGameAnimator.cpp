#include "game/daily/starday/level/StarDayMechanicGameAnimator.h"

#include "game/daily/starday/level/StarDayLevelViews.h"
#include "game/play/board/WordCharacterController.h"
#include "game/play/board/WordsBoardController.h"
#include "game/rewards/inventory/InventoryController.h"

StarDayMechanicGameAnimator::StarDayMechanicGameAnimator(Node& counterAnchor, Node& gamePanel)
    : _counterAnchor(counterAnchor),
      _gamePanel(gamePanel)
{
}

DailyMechanicCounterView& StarDayMechanicGameAnimator::CreateCounterView()
{
    ResetCounterView();
    _counterView = _pool->GetFromPool<DailyMechanicCounterView>(*_counterAnchor);
    _counterView->Setup(InventoryController::GetItemSprite(ItemType::Hint4), _config.Sounds);
    return *_counterView;
}

void StarDayMechanicGameAnimator::ResetCounterView()
{
    if (_counterView)
        _pool->ReturnToPool(*std::exchange(_counterView, nullptr));
}

Sequence StarDayMechanicGameAnimator::PlayShowDailyMechanicCounterAnimation()
{
    CreateCounterView().SwitchDailyMechanicView();
    return _counterView->ShowCounter();
}

Sequence StarDayMechanicGameAnimator::PlayShowInventoryCounterAnimation(int itemsCount)
{
    CreateCounterView().SwitchInventoryView(itemsCount);
    return _counterView->ShowCounter();
}

Tween StarDayMechanicGameAnimator::PlayDecreaseCounterAnimation(int startItemsAmount, int itemsAmount)
{
    return _counterView->DecreaseCounter(startItemsAmount, itemsAmount);
}

Sequence StarDayMechanicGameAnimator::PlayHideCounterAnimation()
{
    if (!_counterView)
        return {};
    return _counterView->HideCounter().AppendCallback(this, &StarDayMechanicGameAnimator::ResetCounterView);
}

void StarDayMechanicGameAnimator::ShowTutorial(Callback<> onClick)
{
    if (_counterView)
        _counterView->ShowTutorial("EventMechanics.Tutorial.SeaStar", std::move(onClick));
}

void StarDayMechanicGameAnimator::HideTutorial()
{
    if (_counterView)
        _counterView->HideTutorial();
}

Sequence StarDayMechanicGameAnimator::PlayAppearAnimation(
    WordCharacterController& firstCharacter, const std::vector<Ref<Node>>& starViews)
{
    auto& hint = _pool->GetFromPool<CharacterStarDayHintView>(firstCharacter.GetNode());
    hint.Setup(_board->CellSize(), _config.StarHintStartAngle, 0);
    _hintStarViews.emplace_back(hint);

    Sequence appearing;
    return appearing.Insert(0, GetStarHintAnimation(hint, firstCharacter))
        .Insert(_config.HintAppearDuration, GetGenerateStarsAnimation(starViews, firstCharacter.GetNode()));
}

Sequence StarDayMechanicGameAnimator::GetStarHintAnimation(
    CharacterStarDayHintView& hint, WordCharacterController& firstCharacter)
{
    const float pulse = _config.HintTransitionAnimation * 0.25f;
    const float halfShrunk = _config.HintRotateDuration + pulse + _config.HintTransitionAnimation / 2;
    const auto showLetter = [](WordCharacterController& letter)
    { letter.PlayShowCharacterAnimation(LetterState::Hinted, true); };

    Sequence spinning;
    return spinning
        .Append(Tween::Rotate(hint, _config.StarHintTargetAngle, _config.HintRotateDuration, RotateMode::Beyond360)
                    .SetEase(_config.StarHintRotateEase))
        .Join(Tween::Scale(hint, 1, _config.HintAppearDuration))
        .Append(Tween::Scale(hint, _config.HintTransitionScale, pulse))
        .Append(Tween::Scale(hint, 0, _config.HintTransitionAnimation))
        .InsertCallback(halfShrunk, &firstCharacter, showLetter)
        .AppendCallback(_pool->MakeReturnCallback(hint));
}

Sequence StarDayMechanicGameAnimator::GetGenerateStarsAnimation(const std::vector<Ref<Node>>& starViews, Node& hint)
{
    Sequence throwing;
    for (const Ref<Node>& star : starViews)
        throwing.Insert(_config.HintAppearDuration, GetStarViewAnimation(*star, hint));
    return throwing;
}

Sequence StarDayMechanicGameAnimator::GetStarViewAnimation(Node& star, Node& hint)
{
    _thrownStars.emplace_back(star);
    star.SetRotation(_config.StarStartAngle);
    star.SetScale(0);
    const float seconds = _config.StarMoveDuration;
    Sequence flight;
    return flight.AppendCallback(&star, [from = Ref(hint)](Node& self) { self.SetWorldPosition(from->WorldCenter()); })
        .Append(Tween::Scale(star, 1, seconds))
        .Join(Tween::Move(star, {}, seconds))
        .Join(Tween::Rotate(star, _config.StarTargetAngle, seconds, RotateMode::Beyond360));
}

void StarDayMechanicGameAnimator::ResetAnimator()
{
    ResetCounterView();
    for (const auto& hint : std::exchange(_hintStarViews, {}))
        if (hint)
            _pool->ReturnToPool(*hint);
    // A star that was stopped in flight would otherwise come out of its pool rotated.
    for (const Ref<Node>& star : std::exchange(_thrownStars, {}))
        star->SetRotation(0);
}

void StarDayMechanicGameAnimator::StartStarDayEffect()
{
    if (!_effectScreen)
    {
        _effectScreen = _screens->GetFromPool<DailyMechanicEffectScreen>(*_gamePanel);
        _effectScreen->Setup(_config.EffectSprite);
    }
    _effectScreen->GetNode().MoveToBack();
    _effectScreen->EnableHeader();
}

void StarDayMechanicGameAnimator::DisableStarDayEffectHeader()
{
    if (!_effectScreen)
        return;
    _effectScreen->GetNode().MoveToFront();
    _effectScreen->DisableHeader();
}

void StarDayMechanicGameAnimator::HideStarDayEffect()
{
    if (const auto screen = std::exchange(_effectScreen, nullptr))
        screen->HideScreenAnimate().OnKill(_screens->MakeReturnCallback(*screen));
}

void StarDayMechanicGameAnimator::StopStarDayEffect()
{
    if (_effectScreen)
        _screens->ReturnToPool(*std::exchange(_effectScreen, nullptr));
}
