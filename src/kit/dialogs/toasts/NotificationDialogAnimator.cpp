#include "kit/dialogs/toasts/NotificationDialogAnimator.h"

#include "engine/tweens/Sequence.h"

#include <algorithm>

namespace
{
struct NotificationAnimatorConfig
{
    static constexpr float ShowDuration = 0.3f;
    static constexpr float HideDuration = 0.25f;
    static constexpr Vec2 HidePosition{0, 260};
};

// Below the header with its counters.
constexpr Vec2 ShowPosition{0, -200};
}

void NotificationDialogAnimator::SetScreen(DialogNotificationScreen screen)
{
    _maxWidth = screen == DialogNotificationScreen::HeaderOutScreen ? 1000 : 920;
    _content->SetSize({_maxWidth, 112});
    _content->SetPosition(Below(NotificationAnimatorConfig::HidePosition));
}

void NotificationDialogAnimator::FitWidth(float needed)
{
    _content->SetSize({std::min(needed, _maxWidth), _content->Size().Y});
}

void NotificationDialogAnimator::PlayShowAnimation(Callback<> onComplete)
{
    _content->SetPosition(Below(NotificationAnimatorConfig::HidePosition));
    Sequence sequence;
    sequence
        .Append(Tween::Move(*_content, Below(ShowPosition), NotificationAnimatorConfig::ShowDuration)
                    .SetEase(Ease::OutBack))
        .AppendCallback(std::move(onComplete))
        .SetTag(GetNode());
}

void NotificationDialogAnimator::PlayCloseAnimation(Callback<> onComplete)
{
    _content->SetPosition(Below(ShowPosition));
    Sequence sequence;
    sequence
        .Append(Tween::Move(
            *_content, Below(NotificationAnimatorConfig::HidePosition), NotificationAnimatorConfig::HideDuration))
        .AppendCallback(std::move(onComplete))
        .SetTag(GetNode());
}
