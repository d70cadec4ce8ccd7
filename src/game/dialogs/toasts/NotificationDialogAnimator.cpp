#include "game/dialogs/toasts/NotificationDialogAnimator.h"

#include "engine/tweens/Sequence.h"

namespace
{
constexpr float ShowSeconds = 0.3f;
constexpr float HideSeconds = 0.25f;
constexpr Vec2 HidePosition{0, 260};

struct ToastPlace
{
    Vec2 Size;
    Vec2 Position;
};

ToastPlace PlaceOn(DialogNotificationScreen screen)
{
    switch (screen)
    {
    case DialogNotificationScreen::HeaderOutScreen:
        return {{1000, 104}, {0, -64}};
    case DialogNotificationScreen::DialogScreen:
        return {{920, 112}, {0, -56}};
    default:
        return {{920, 112}, {0, -200}};
    }
}
}

void NotificationDialogAnimator::SetScreen(DialogNotificationScreen screen)
{
    const ToastPlace place = PlaceOn(screen);
    _content->SetSize(place.Size);
    _showPosition = place.Position;
    _content->SetPosition(HidePosition);
}

void NotificationDialogAnimator::PlayShowAnimation(Callback<> onComplete)
{
    _content->SetPosition(HidePosition);
    Tween::Move(*_content, _showPosition, ShowSeconds).SetEase(Ease::OutBack).OnComplete(std::move(onComplete));
}

void NotificationDialogAnimator::PlayCloseAnimation(Callback<> onComplete)
{
    _content->SetPosition(_showPosition);
    Tween::Move(*_content, HidePosition, HideSeconds).OnComplete(std::move(onComplete));
}
