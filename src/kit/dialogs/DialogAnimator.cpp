#include "kit/dialogs/DialogAnimator.h"

void DialogAnimator::Setup()
{
    _content->SetPosition(Config().HidePosition);
    _content->SetOpacity(0);
    _background->SetAlpha(0);
}

void DialogAnimator::PlayShowAnimation(Callback<> onComplete)
{
    _content->SetOpacity(0);
    _background->SetAlpha(0);
    const float seconds = Config().ShowDuration;
    Sequence sequence;
    sequence.Append(Tween::Alpha(_background, Config().ShowBackgroundAlpha, seconds))
        .Join(Tween::Fade(*_content, 1, seconds).SetEase(Config().ShowContentEase));
    if (_isSliding)
        sequence.Join(Tween::Move(*_content, Config().ShowPosition, seconds));
    else
        _content->SetPosition(Config().ShowPosition);
    sequence.AppendCallback(std::move(onComplete)).SetTag(GetNode());
}

void DialogAnimator::PlayCloseAnimation(Callback<> onComplete)
{
    const float seconds = Config().HideDuration;
    Sequence sequence;
    sequence.Append(Tween::Alpha(_background, 0, seconds)).Join(Tween::Fade(*_content, 0, seconds));
    if (_isSliding)
        sequence.Join(Tween::Move(*_content, Config().HidePosition, seconds).SetEase(Config().HideEase));
    sequence.AppendCallback(std::move(onComplete)).SetTag(GetNode());
}
