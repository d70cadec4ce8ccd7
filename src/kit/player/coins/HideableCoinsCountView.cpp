#include "kit/player/coins/HideableCoinsCountView.h"

#include "engine/nodes/Scene.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/progress/Counter.h"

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
    Play(OnShowSound);
    ResetToHidePosition();
    GetNode().SetActive(true);
}

void HideableCoinsCountView::OnHideStart()
{
    Play(OnHideSound);
    ResetToShowPosition();
}

void HideableCoinsCountView::Play(std::optional<AudioName> sound) const
{
    if (sound && _sounds)
        _sounds->PlaySound(*sound);
}

void HideableCoinsCountView::OnHidden()
{
    // The view may have been shown again while it was sliding out.
    if (!_isVisible)
        GetNode().SetActive(false);
}

Sequence HideableCoinsCountView::PlayCollectCoinsAnimation(
    const std::vector<Vec2>& spawnPositions, const Callback<>& onHit, const Callback<>& onComplete)
{
    // The coins fly to where the icon will be when it has slid in.
    const float x = GetNode().Position().X;
    SetX(VisibleX);
    GetNode().GetScene().Layout(GetNode());
    const Sequence flight = CoinCountView::PlayCollectCoinsAnimation(spawnPositions, onHit, onComplete);
    SetX(x);
    return flight;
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
