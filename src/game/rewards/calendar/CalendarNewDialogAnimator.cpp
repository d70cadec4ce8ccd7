#include "game/rewards/calendar/CalendarNewDialogAnimator.h"

#include "kit/dialogs/BaseDialogController.h"

void CalendarNewDialogAnimator::PlayShowAnimation(Callback<> onComplete)
{
    constexpr float delay = 0.1f;
    constexpr float seconds = 0.5f;
    Node& panel = Find<BaseDialogController>()->Panel();
    panel.SetPosition({0, -(GetNode().Size().Y + panel.Size().Y) / 2});
    Sequence rise;
    rise.Insert(delay, Tween::MoveY(panel, 0, seconds).SetEase(Ease::OutQuad)).SetTag(GetNode());
    DialogAnimator::PlayShowAnimation(std::move(onComplete));
}
