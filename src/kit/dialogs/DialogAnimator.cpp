#include "kit/dialogs/DialogAnimator.h"

void DialogAnimator::Setup()
{
    _content->SetPosition(_config->HidePosition);
    _content->SetOpacity(0);
    _background->SetAlpha(0);
}

void DialogAnimator::PlayShowAnimation(Callback<> onComplete)
{
    _content->SetOpacity(0);
    _background->SetAlpha(0);
    const float seconds = _config->ShowDuration;
    Sequence sequence;
    sequence.Append(Tween::Alpha(_background, _config->ShowBackgroundAlpha, seconds))
        .Join(Tween::Fade(*_content, 1, seconds).SetEase(_config->ShowContentEase));
    if (_isSliding)
        sequence.Join(Tween::Move(*_content, _config->ShowPosition, seconds));
    else
        _content->SetPosition(_config->ShowPosition);
    sequence.AppendCallback(std::move(onComplete)).SetTag(GetNode());
}

void DialogAnimator::PlayCloseAnimation(Callback<> onComplete)
{
    const float seconds = _config->HideDuration;
    Sequence sequence;
    sequence.Append(Tween::Alpha(_background, 0, seconds)).Join(Tween::Fade(*_content, 0, seconds));
    if (_isSliding)
        sequence.Join(Tween::Move(*_content, _config->HidePosition, seconds).SetEase(_config->HideEase));
    sequence.AppendCallback(std::move(onComplete)).SetTag(GetNode());
}
