#include "game/rewards/screen/SequenceProgressElementView.h"

#include "game/rewards/chests/ChestLook.h"
#include "kit/effects/LightEffect.h"
#include "kit/widgets/Shapes.h"

namespace
{
// How much an element grows, and in which part of its time. It shrinks back in the rest.
constexpr float ElementSwell = 1.2f;
constexpr float SwellPart = 0.75f;
}

SequenceProgressElementView& SequenceProgressElementView::Build(Node& parent, Place place)
{
    place.SizeDelta = {80, 80};
    auto& view = parent.AddNode("Chest", place).Add<SequenceProgressElementView>();
    view.LayOut(RewardConfig::CommonRewardConfig.Closed);
    return view;
}

void SequenceProgressElementView::LayOut(const char* picture)
{
    _chest = AddImage(GetNode(), Place::Fill(), picture);
    _done = AddImage(GetNode(), Place::Center({44, 44}, {24, -24}), "map/node-done").GetNode();
}

void SequenceProgressElementView::SetOpened(bool isOpened)
{
    _chest->GetNode().SetScale(1);
    _chest->SetGrey(!isOpened);
}

void SequenceProgressElementView::SetDone(bool isDone)
{
    _done->SetActive(isDone);
    _done->SetScale(isDone ? 1 : 0);
    _done->SetOpacity(1);
}

Sequence SequenceProgressElementView::AnimateOpen(float seconds)
{
    Sequence opening;
    return opening.Append(Tween::Scale(_chest, ElementSwell, seconds * SwellPart))
        .AppendCallback(_chest.Get(), [](Image& chest) { chest.SetGrey(false); })
        .Append(Tween::Scale(_chest, 1, seconds * (1 - SwellPart)));
}

Sequence SequenceProgressElementView::AnimateDone(float seconds)
{
    _done->SetActive(true);
    _done->SetScale(0);
    _done->SetOpacity(0);
    Sequence ticking;
    return ticking.Append(Tween::Scale(_done, ElementSwell, seconds * SwellPart))
        .Join(Tween::Fade(_done, 1, seconds * SwellPart))
        .Append(Tween::Scale(_done, 1, seconds * (1 - SwellPart)));
}

LastSequenceProgressElementView& LastSequenceProgressElementView::Build(Node& parent, Place place)
{
    place.SizeDelta = {104, 104};
    Node& node = parent.AddNode("LastChest", place);
    auto& view = node.Add<LastSequenceProgressElementView>();
    view._effect = node.AddNode("Effect");
    AddImage(*view._effect, Place::Center({200, 200}), "glyphs/glow", RewardConfig::ExtraRewardConfig.Effect);
    LightEffect::AddTo(*view._effect, Place::Center({240, 240}));
    view.LayOut(RewardConfig::ExtraRewardConfig.Closed);
    return view;
}

void LastSequenceProgressElementView::Setup()
{
    SetOpened(false);
    SetDone(false);
    _effect->SetScale(1);
}

void LastSequenceProgressElementView::SetOpened(bool isOpened)
{
    _effect->SetActive(isOpened);
}

void LastSequenceProgressElementView::SetDone(bool isDone)
{
    SequenceProgressElementView::SetDone(isDone);
    if (isDone)
        SetOpened(false);
}

Sequence LastSequenceProgressElementView::AnimateOpen(float seconds)
{
    _effect->SetScale(0.3f);
    Sequence opening;
    return opening.AppendCallback(this, [](LastSequenceProgressElementView& self) { self.SetOpened(true); })
        .Append(Tween::Scale(_effect, 1, seconds));
}
