#include "game/player/coins/HideableCoinsCountView.h"

#include "game/widgets/Counter.h"

namespace
{
constexpr float SlideDuration = 0.3f;
}

Tween HideableCoinsCountView::Show(float hideTime)
{
    _hideTime = hideTime;
    _autoHideTimer = hideTime;
    _isVisible = true;
    return Tween::MoveX(this, VisibleX, SlideDuration).OnStart(this, &HideableCoinsCountView::OnShowStart);
}

Tween HideableCoinsCountView::Hide(bool isAnimated)
{
    _isVisible = false;
    return Tween::MoveX(this, HiddenX, isAnimated ? SlideDuration : 0)
        .OnStart(this, &HideableCoinsCountView::OnHideStart)
        .OnComplete(this, &HideableCoinsCountView::OnHidden);
}

void HideableCoinsCountView::OnShowStart()
{
    SetX(HiddenX);
    GetNode().SetActive(true);
}

void HideableCoinsCountView::OnHidden()
{
    // It may have been shown again on its way out.
    if (!_isVisible)
        GetNode().SetActive(false);
}

void HideableCoinsCountView::PlayPulseCoinIconAnimation()
{
    if (_isVisible)
        _autoHideTimer = _hideTime;
    CoinCountView::PlayPulseCoinIconAnimation();
}

void HideableCoinsCountView::OnUpdate(float seconds)
{
    if (!_isVisible || _autoHideTimer < 0)
        return;
    _autoHideTimer -= seconds;
    if (_autoHideTimer < 0)
        Hide(true);
}

HideableCoinsCountView& AddHideableCoinsCountView(Node& parent, float top)
{
    Node& node = AddCoinCounter(parent, Place::TopRight({}, 0, top)).GetNode();
    node.SetName("HideableCoinCounter");
    node.SetActive(false);
    return node.Add<HideableCoinsCountView>();
}
