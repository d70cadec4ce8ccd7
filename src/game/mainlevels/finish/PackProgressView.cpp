#include "game/mainlevels/finish/PackProgressView.h"

#include "game/play/finish/FinalScreenAnimatorConfig.h"
#include "game/screens/scenery/FinalScreenLayout.h"
#include "kit/effects/Sparks.h"
#include "kit/player/PacksConfig.h"
#include "kit/sound/SoundManager.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/Shapes.h"

namespace
{
using PackLook = FinalScreenAnimatorConfig;

constexpr float PackFadeSeconds = 0.2f;
constexpr float TextSeconds = 0.2f;

const Place MedalPlace = Place::OnScreen(
    {384, 284, 312, 312}, {0.5f, FinalScreenLayout::MedalAnchorY}, {0.5f, FinalScreenLayout::MedalAnchorY});
}

PackProgressView& PackProgressView::Build(Node& parent)
{
    auto& view = parent.AddNode("PackProgress").Add<PackProgressView>();
    view._ring = AddRing(view.GetNode(), MedalPlace, RingKind::Medal);
    Node& medal = view._ring->GetNode();
    view._arc = *medal.FindNode("Progress");
    view._packIconImage = AddImage(medal, Place::Center({170, 170}), "");
    view._text = AddLabel(
        view.GetNode(),
        Place::OnScreen(
            {60, 770, 960, 60}, {0.5f, FinalScreenLayout::MedalAnchorY}, {0.5f, FinalScreenLayout::MedalAnchorY}),
        Style::BelowCheer, "", Colors::TextOnSky);
    view._text->GetNode().SetName("PackProgressText");
    return view;
}

void PackProgressView::SetupView(const PackProgress& progress)
{
    ShowPack(progress, progress.Start());
    Medal().SetPosition(HidePosition());
    Medal().SetScale(PackLook::TransitionStartScale);
    Medal().SetOpacity(0);
    _text->GetNode().SetOpacity(0);
}

void PackProgressView::ShowPack(const PackProgress& progress, float fill)
{
    _progress = progress;
    _packIconImage->SetPicture(_packs->Packs.at(size_t(progress.PackId)).IconSprite);
    _ring->UpdateProgress(fill);
    UpdateText();
}

// Called at every step while the ring fills, because the distance on the open sea grows with it.
void PackProgressView::UpdateText()
{
    const std::string title = _texts->LocalizedString(PacksConfig::PackTitle(_progress.PackId));
    // Only announces the next pack: the praise for the finished one is still shown above.
    if (!_progress.IsEndless() && _progress.LevelsDone == 0)
        return _text->SetText(_texts->LocalizedString("Dialog.Final.NextPack", title));
    const std::string progressText =
        _progress.IsEndless()
            ? _texts->WithDecimalSign(Format("{0:0.00} ", float(_progress.EndlessLevels - 1) + _ring->Value())) +
                  _texts->LocalizedString("InfinityLevels.Progress.Postfix")
            : _texts->LocalizedString("Dialog.Final.PackProgress", _progress.LevelsDone, _progress.LevelsCount);
    _text->SetText(title + " · " + progressText);
}

// The medal's place moves down on taller screens, but the header does not.
Vec2 PackProgressView::HidePosition() const
{
    return PackLook::HidePosition + Vec2{0, FinalScreenLayout::MedalAnchorY * GetNode().Size().Y};
}

Sequence PackProgressView::GetShowAnimation()
{
    Sequence sequence;
    return sequence
        .Append(Tween::Move(_ring, MedalPlace.Position, PackLook::PackAnimationDuration).SetEase(Ease::OutCubic))
        .Join(Tween::Scale(_ring, 1, PackLook::PackAnimationDuration).SetEase(Ease::OutCubic));
}

Sequence PackProgressView::GetHideAnimation()
{
    Sequence sequence;
    return sequence
        .Append(Tween::Move(_ring, HidePosition(), PackLook::PackAnimationDuration).SetEase(Ease::InOutCubic))
        .Join(Tween::Scale(_ring, PackLook::TransitionStartScale, PackLook::PackAnimationDuration)
                  .SetEase(Ease::InOutCubic));
}

Tween PackProgressView::GetTextAnimation(float opacity)
{
    return Tween::Fade(_text, opacity, opacity > 0 ? TextSeconds : PackFadeSeconds);
}

Tween PackProgressView::PlayProgressAnimation()
{
    constexpr float secondsForAll = 4;
    constexpr float maxSeconds = 1;
    return _ring->SetProgressValue(_progress.End(), secondsForAll, maxSeconds)
        .SetEase(Ease::OutQuad)
        .OnUpdate(this, &PackProgressView::UpdateText);
}

// Light bursts out from behind the medal. The screen goes on without waiting for it.
void PackProgressView::PlayLevelCompleteAnimation()
{
    _effects->GetFromPool<ChangeLevelEffect>(Medal().WorldPosition(), GetNode()).GetNode().MoveToBack();
    Sequence sequence;
    sequence
        .Append(Tween::Scale(_packIconImage, PackLook::LevelCompleteIconEndScale, PackLook::LevelCompleteEffectDuration)
                    .SetEase(Ease::OutQuad))
        .AppendCallback(_sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::LevelProgress); })
        .Append(Tween::Scale(_packIconImage, 1, PackLook::LevelCompleteEffectDuration).SetEase(Ease::InQuad));
}

Sequence PackProgressView::GetSwitchPackAnimation(const PackProgress& next)
{
    const auto showNext = [next](PackProgressView& self)
    {
        self.ShowPack(next, next.End());
        self._effects->GetFromPool<ChangePackEffect>(self.Medal().WorldPosition(), self.GetNode())
            .GetNode()
            .MoveToBack();
    };
    Sequence sequence;
    return sequence
        .AppendCallback(_sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::LevelSwitchPacks); })
        .Append(Tween::Scale(_packIconImage, PackLook::SwitchPackScale, PackLook::SwitchPackForwardDuration)
                    .SetEase(Ease::OutQuad))
        .Append(Tween::Scale(_packIconImage, 0, PackFadeSeconds).SetEase(Ease::InQuad))
        .Join(Tween::Fade(_arc, 0, PackFadeSeconds))
        .Join(Tween::Fade(_text, 0, PackFadeSeconds))
        .AppendCallback(this, showNext)
        .Append(Tween::Scale(_packIconImage, 1, PackLook::SwitchPackForwardDuration).SetEase(Ease::OutBack))
        .Join(Tween::Fade(_arc, 1, PackFadeSeconds))
        .Join(Tween::Fade(_text, 1, PackFadeSeconds));
}
