#include "kit/dialogs/toasts/NotificationDialogAnimator.h"

#include "engine/tweens/Sequence.h"

#include <algorithm>

namespace
{
constexpr float ShowDuration = 0.3f;
constexpr float HideDuration = 0.25f;
constexpr Vec2 MaxSize{1000, 112};
}

void NotificationDialogAnimator::SetStrip(const Node* strip)
{
    _content->SetSize(MaxSize);
    // Slides from above the screen to below the header, moved down by the height of camera and system bars.
    _shownPosition = {0, -200 - _area->SafeAreaHeight()};
    _hiddenPosition = {0, 260 - _area->SafeAreaHeight()};
    if (!strip)
        return;
    _content->SetWorldPosition(strip->WorldCenter());
    _shownPosition = _content->Position() + Vec2{0, MaxSize.Y / 2};
    _hiddenPosition = _shownPosition - Vec2{1240, 0};
}

void NotificationDialogAnimator::FitWidth(float needed)
{
    _content->SetSize({std::min(needed, MaxSize.X), MaxSize.Y});
}

void NotificationDialogAnimator::PlayShowAnimation(Callback<> onComplete)
{
    _content->SetPosition(_hiddenPosition);
    Sequence sequence;
    sequence.Append(Tween::Move(*_content, _shownPosition, ShowDuration).SetEase(Ease::OutBack))
        .AppendCallback(std::move(onComplete))
        .SetTag(GetNode());
}

void NotificationDialogAnimator::PlayCloseAnimation(Callback<> onComplete)
{
    _content->SetPosition(_shownPosition);
    Sequence sequence;
    sequence.Append(Tween::Move(*_content, _hiddenPosition, HideDuration))
        .AppendCallback(std::move(onComplete))
        .SetTag(GetNode());
}
