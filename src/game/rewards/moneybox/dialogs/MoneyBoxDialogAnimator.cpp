#include "game/rewards/moneybox/dialogs/MoneyBoxDialogAnimator.h"

#include "base/geometry/Geometry.h"
#include "engine/input/InputController.h"
#include "engine/tweens/Sequence.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxDialogController.h"
#include "game/rewards/moneybox/dialogs/MoneyBoxDialogView.h"
#include "kit/player/coins/HideableCoinsCountView.h"

namespace
{
constexpr float MoneyBoxCloseDelay = 1.5f;
}

MoneyBoxDialogAnimator::MoneyBoxDialogAnimator(MoneyBoxDialogView& view, HideableCoinsCountView& coins)
    : _dialogView(view),
      _coinCountView(coins)
{
}

void MoneyBoxDialogAnimator::Setup()
{
    _coinCountView->Hide(false);
}

void MoneyBoxDialogAnimator::PlayCompleteAnimation(int storedCoins)
{
    constexpr Vec2 coinsOffset{1, 0.6f};
    constexpr int coinsPerSprite = 30;
    Sequence sequence;
    _playing = sequence.Append(_dialogView->PlayCompleteAnimation())
                   .Join(_coinCountView->Show())
                   .Append(_coinCountView->CollectCoins(
                       _dialogView->CoinsStart(), coinsOffset, storedCoins, storedCoins / coinsPerSprite))
                   .AppendInterval(MoneyBoxCloseDelay)
                   .HoldInput(*_input, *this)
                   .OnComplete(this, &MoneyBoxDialogAnimator::OnCompleted);
}

void MoneyBoxDialogAnimator::OnCompleted()
{
    Find<MoneyBoxDialogController>()->ShowUpgradeDialog();
    _coinCountView->Hide(true);
    CloseDialog();
}

void MoneyBoxDialogAnimator::PlayResetAnimation()
{
    Sequence sequence;
    _playing = sequence.Append(_dialogView->PlayResetAnimation())
                   .AppendInterval(MoneyBoxCloseDelay)
                   .HoldInput(*_input, *this)
                   .OnComplete(this, &MoneyBoxDialogAnimator::CloseDialog);
}

void MoneyBoxDialogAnimator::CloseDialog()
{
    Find<MoneyBoxDialogController>()->ExternalCloseDialog();
}
