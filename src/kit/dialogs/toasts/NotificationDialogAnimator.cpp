#include "kit/dialogs/toasts/NotificationDialogAnimator.h"

#include "engine/tweens/Sequence.h"

#include <algorithm>

namespace
{
constexpr float ShowDuration = 0.3f;
constexpr float HideDuration = 0.25f;
constexpr float MaxWidth = 1000;
}

void NotificationDialogAnimator::SetOverLevel(bool isOverLevel)
{
    if (isOverLevel)
    {
        // From the side into the strip of chosen letters, where neither words nor header nor wheel are.
        _content->SetPlace(Place::Bottom({MaxWidth, 112}, 836));
        _shown = {0, 836};
        _hidden = {-1240, 836};
    }
    else
    {
        // From above to below the header; cameras and system bars push it down.
        _content->SetPlace(Place::Top({MaxWidth, 112}));
        _shown = {0, -200 - _area->SafeAreaHeight()};
        _hidden = {0, 260 - _area->SafeAreaHeight()};
    }
}

void NotificationDialogAnimator::FitWidth(float needed)
{
    _content->SetSize({std::min(needed, MaxWidth), _content->Size().Y});
}

void NotificationDialogAnimator::PlayShowAnimation(Callback<> onComplete)
{
    _content->SetPosition(_hidden);
    Sequence sequence;
    sequence.Append(Tween::Move(*_content, _shown, ShowDuration).SetEase(Ease::OutBack))
        .AppendCallback(std::move(onComplete))
        .SetTag(GetNode());
}

void NotificationDialogAnimator::PlayCloseAnimation(Callback<> onComplete)
{
    _content->SetPosition(_shown);
    Sequence sequence;
    sequence.Append(Tween::Move(*_content, _hidden, HideDuration))
        .AppendCallback(std::move(onComplete))
        .SetTag(GetNode());
}
