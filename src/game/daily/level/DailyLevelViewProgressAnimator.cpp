#include "game/daily/level/DailyLevelViewProgressAnimator.h"

#include "engine/layout/SafeArea.h"
#include "game/daily/level/DailyLevelViewProgress.h"
#include "game/screens/scenery/FinalScreenLayout.h"
#include "kit/sound/SoundManager.h"

DailyLevelViewProgressAnimator& DailyLevelViewProgressAnimator::Build(Node& parent)
{
    Node& root = parent.AddNode("Progress");
    root.Add<SafeAreaFitter>();
    auto& animator = root.Add<DailyLevelViewProgressAnimator>();
    const Vec2 line{0.5f, FinalScreenLayout::MedalAnchorY};
    const Vec2 middle{540 + Config.ProgressViewShowPosition.X, -Config.ProgressViewShowPosition.Y};
    animator._title = AddLabel(root, Place::OnScreen({140, middle.Y - 330, 800, 80}, line, line), Style::Title);
    animator._finalScreenPlace = root.AddNode("OnFinalScreen", Place::OnScreen({middle.X, middle.Y, 0, 0}, line, line));
    animator._headerPlace = root.AddNode("InHeader", Place::Top({}, 124, -173));
    animator._view = DailyLevelViewProgress::Build(*animator._headerPlace);
    return animator;
}

Vec2 DailyLevelViewProgressAnimator::RuvuvovodIconPosition() const
{
    return _view->Icon().WorldCenter();
}

void DailyLevelViewProgressAnimator::SetTitle(Phrase title)
{
    SetText(*_title, std::move(title));
}

Sequence DailyLevelViewProgressAnimator::PlayFinalProgressViewAnimation(float progress)
{
    _title->GetNode().SetOpacity(0);
    _title->GetNode().SetActive(true);
    _view->UpdateViewToFinalScreen();
    _view->GetNode().SetParent(*_finalScreenPlace, Node::Keep::ScreenPlace);
    _view->GetNode().KeepNewParent();

    Sequence turns;
    turns.Append(PlayFinalRuvuvovodAnimation(Ease::Linear)).Append(PlayFinalRuvuvovodAnimation(Ease::OutQuad));
    Sequence sequence;
    sequence.AppendCallback(Sound(AudioName::RuvuvovodFinalScreenTransition))
        .Append(Tween::Move(_view, {}, Config.ProgressViewTransitionDuration))
        .Join(Tween::Scale(_view, Config.ProgressViewTargetScale, Config.ProgressViewTransitionDuration))
        .Append(Tween::Fade(_title, 1, Config.ProgressViewTransitionDuration))
        .AppendCallback(Sound(AudioName::RuvuvovodRotationFinalScreen))
        .Append(_view->PlayFinalProgressAnimation(progress, Config.ProgressViewProgressDuration))
        .Join(turns)
        .AppendCallback(Sound(AudioName::RuvuvovodComplete));
    return sequence;
}

Tween DailyLevelViewProgressAnimator::PlayFinalRuvuvovodAnimation(Ease ease)
{
    return Tween::Rotate(_view->Icon(), -360, Config.ProgressViewRuvuvovodDuration, RotateMode::AddLocal).SetEase(ease);
}

Tween DailyLevelViewProgressAnimator::PlayHideProgressAnimation()
{
    return Tween::Fade(this, 0, Config.FinalScreenHideDuration);
}

void DailyLevelViewProgressAnimator::ResetFinalScreenAnimation()
{
    GetNode().SetOpacity(1);
    _title->GetNode().SetActive(false);
    Node& ring = _view->GetNode();
    ring.SetParent(*_headerPlace);
    ring.KeepNewParent();
    ring.SetPosition({});
    ring.SetScale(1);
}

Callback<> DailyLevelViewProgressAnimator::Sound(AudioName name) const
{
    return {_sounds.Get(), [name](SoundManager& sounds) { sounds.PlaySound(name); }};
}
