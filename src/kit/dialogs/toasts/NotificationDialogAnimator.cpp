#include "kit/dialogs/toasts/NotificationDialogAnimator.h"

#include "engine/tweens/Sequence.h"

namespace
{
struct NotificationAnimatorConfig
{
    static constexpr float ShowDuration = 0.3f;
    static constexpr float HideDuration = 0.25f;
    static constexpr Vec2 HidePosition{0, 260};
};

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
        return {{1000, 112}, {0, -64}};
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
    _maxWidth = place.Size.X;
    _showPosition = place.Position;
    _content->SetPosition(Below(NotificationAnimatorConfig::HidePosition));
}

void NotificationDialogAnimator::FitWidth(float needed)
{
    constexpr float corner = 240;
    const bool isShort = needed <= GetNode().Size().X - 2 * corner;
    _content->SetSize({isShort ? needed : _maxWidth, _content->Size().Y});
}

void NotificationDialogAnimator::PlayShowAnimation(Callback<> onComplete)
{
    _content->SetPosition(Below(NotificationAnimatorConfig::HidePosition));
    Sequence sequence;
    sequence
        .Append(Tween::Move(*_content, Below(_showPosition), NotificationAnimatorConfig::ShowDuration)
                    .SetEase(Ease::OutBack))
        .AppendCallback(std::move(onComplete))
        .SetTag(GetNode());
}

void NotificationDialogAnimator::PlayCloseAnimation(Callback<> onComplete)
{
    _content->SetPosition(Below(_showPosition));
    Sequence sequence;
    sequence
        .Append(Tween::Move(
            *_content, Below(NotificationAnimatorConfig::HidePosition), NotificationAnimatorConfig::HideDuration))
        .AppendCallback(std::move(onComplete))
        .SetTag(GetNode());
}
