#include "game/dive/level/DepthSecretsProgressView.h"

#include "game/dive/DepthSecretsAnimationConfigs.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/progress/RadialProgressView.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr DepthSecretsFinalScreenAnimatorConfig MedalAnimation;
}

DepthSecretsProgressView& DepthSecretsProgressView::Build(Node& parent)
{
    Node& node = parent.AddNode("Medal", {.AnchorMin = {0.5f, 1}, .AnchorMax = {0.5f, 1}});
    auto& view = node.Add<DepthSecretsProgressView>();
    node.Add<DepthSecretsFinalScreenProgressAnimator>();
    view._ring = AddRing(node, Place::Center({312, 312}), RingKind::Medal, Colors::RingDive);
    Node& ring = view._ring->GetNode();
    // Cancels out the medal's scale on the final screen, where the ring is shown in the size for which it is drawn.
    ring.SetScale(1 / MedalAnimation.TransitionEndScale);
    AddImage(ring, Place::Center({136, 136}, {0, 32}), "icons/dive");
    view._depthText = AddLabel(ring, Place::Center({170, 56}, {0, -56}), Style::Counter);
    view._depthText->GetNode().SetName("Depth");
    view._ring->SetValueText(
        AddLabel(ring, Place::Center({200, 48}, {0, -196}), Style::BelowCheer, "", Colors::TextOnSky));
    view._ring->UpdateViews(-1, true);
    view._levelText =
        AddLabel(node, Place::Center({280, 52}, {476, 48}), Style::Counter, "", Colors::White, AlignX::Left);
    view._levelText->GetNode().SetScale(1 / MedalAnimation.TransitionStartScale);
    return view;
}

void DepthSecretsProgressView::Setup(const DepthSecretsProgressViewModel& viewModel)
{
    _current = viewModel;
    SetDepthText(viewModel.Depth);
    SetText(*_levelText, viewModel.GetFormattedCurrentLevel());
    _ring->UpdateProgress(viewModel.CalculateCurrentProgress());
}

void DepthSecretsProgressView::UpdateLevelTextToNextLevel()
{
    SetText(*_levelText, _current.GetFormattedNextLevel());
}

void DepthSecretsProgressView::SetDepthText(int depth)
{
    SetText(*_depthText, DepthSecretsProgressViewModel::GetFormattedDepth(depth));
}

Tween DepthSecretsProgressView::UpdateAnimated(
    const DepthSecretsProgressViewModel& viewModel, float speed, float maxDuration)
{
    return _ring->SetProgressValue(viewModel.CalculateCurrentProgress(), speed, maxDuration);
}

Sequence DepthSecretsProgressView::UpdateToNextDepthAnimated(
    const DepthSecretsProgressViewModel& viewModel, float speed, float progressTime, float depthTime)
{
    Sequence sequence;
    sequence.Append(_ring->SetProgressValue(1, speed, progressTime));
    for (int depth = _current.Depth + 1; depth <= viewModel.Depth; ++depth)
        sequence.AppendCallback(this, [depth](DepthSecretsProgressView& self) { self.SetDepthText(depth); })
            .AppendInterval(depthTime / float(viewModel.Depth - _current.Depth));
    return sequence;
}

void DepthSecretsProgressView::ChangeProgressTextActive(bool isActive)
{
    _ring->ChangeTextActive(isActive);
}

// On a taller screen the medal's parent lies lower, but the header does not.
Vec2 DepthSecretsFinalScreenProgressAnimator::HidePosition() const
{
    const Node& parent = *GetNode().Parent();
    const float gap = parent.Parent()->Area().Top() - (parent.ToParent() * Vec2{0, parent.Area().Top()}).Y;
    return MedalAnimation.HidePosition + Vec2{0, gap};
}

void DepthSecretsFinalScreenProgressAnimator::ResetToSimpleView()
{
    Find<DepthSecretsProgressView>()->ChangeProgressTextActive(false);
    GetNode().SetPosition(HidePosition());
    GetNode().SetScale(MedalAnimation.TransitionStartScale);
    Find<DepthSecretsProgressView>()->LevelText().GetNode().SetOpacity(1);
}

Tween DepthSecretsFinalScreenProgressAnimator::GetSwitchToSimpleViewAnimation()
{
    return Tween::Fade(&Find<DepthSecretsProgressView>()->LevelText(), 1, MedalAnimation.SwitchToSimpleDuration);
}

Tween DepthSecretsFinalScreenProgressAnimator::GetSwitchToFullViewAnimation()
{
    return Tween::Fade(&Find<DepthSecretsProgressView>()->LevelText(), 0, MedalAnimation.SwitchToSimpleDuration);
}

Sequence DepthSecretsFinalScreenProgressAnimator::GetShowAnimation()
{
    return Sequence()
        .Append(Tween::Move(this, MedalAnimation.ShowPosition, MedalAnimation.PackAnimationDuration))
        .Join(Tween::Scale(this, MedalAnimation.TransitionEndScale, MedalAnimation.PackAnimationDuration))
        .AppendCallback(
            Find<DepthSecretsProgressView>(),
            [](DepthSecretsProgressView& view) { view.ChangeProgressTextActive(true); });
}

Sequence DepthSecretsFinalScreenProgressAnimator::GetHideAnimation()
{
    return Sequence()
        .AppendCallback(
            Find<DepthSecretsProgressView>(),
            [](DepthSecretsProgressView& view) { view.ChangeProgressTextActive(false); })
        .Append(Tween::Move(this, HidePosition(), MedalAnimation.PackAnimationDuration))
        .Join(Tween::Scale(this, MedalAnimation.TransitionStartScale, MedalAnimation.PackAnimationDuration));
}
