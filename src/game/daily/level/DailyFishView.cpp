#include "game/daily/level/DailyFishView.h"

#include "engine/tweens/Tweens.h"
#include "kit/effects/flying/FlyInArc.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

namespace
{
// The pictures look to the left, so a fish turns round before it swims to the right.
constexpr float FishTurnSeconds = 0.12f;
}

DailyFishView& DailyFishView::Build(Node& parent)
{
    Node& node = parent.AddNode("Fish", Place::Center({96, 96}));
    auto& view = node.Add<DailyFishView>();
    view._bubbles = node.AddNode("Bubbles").Add<ParticleView>(ParticleStyle{
        .Picture = "map/bubble-small",
        .Rate = 24,
        .ShapeSize = {40, 24},
        .Life = {0.3f, 0.5f},
        .Speed = {40, 110},
        .Direction = {60, 120},
        .Size = {12, 22},
        .EndScale = 0.6f});
    view._fish = AddImage(node, Place::Stretch({0.1f, 0.1f}, {0.9f, 0.9f}), "");
    return view;
}

void DailyFishView::SetupFishView(int fishSpriteIndex, Vec2 cellSize)
{
    _fishSpriteIndex = fishSpriteIndex;
    _fish->SetPicture(Config.FishSprites[size_t(fishSpriteIndex) % Config.FishSprites.size()]);
    GetNode().SetPlace(Place::Center(cellSize));
}

Sequence DailyFishView::PlayAppearAnimation(bool isPlaySound)
{
    GetNode().SetOpacity(0);
    GetNode().SetPosition({-GetNode().Size().X * Config.RelativeMoveOffset, 0});
    _fish->GetNode().SetScale({-1, 1});
    Sequence sequence;
    if (isPlaySound)
        sequence.AppendCallback(this, &DailyFishView::PlayMoveSound);
    sequence.Append(Tween::Fade(this, 1, Config.AnimationDuration))
        .Join(Tween::MoveX(this, 0, Config.AnimationDuration).SetEase(Config.AnimationEase))
        .InsertCallback(Config.AnimationDuration / 2, _bubbles.Get(), &ParticleView::Play)
        .Append(Tween::ScaleX(_fish, 1, FishTurnSeconds))
        .AppendCallback(_bubbles.Get(), &ParticleView::Stop)
        .SetTag(this);
    return sequence;
}

Sequence DailyFishView::SwimTo(Node& slot, bool isToTheRight)
{
    Tweens::Complete(this);
    // While it swims, the fish is drawn above all slots of the word.
    GetNode().SetParent(*slot.Parent(), Node::Keep::ScreenPlace);
    _bubbles->Play();
    const auto settle = [target = Ref(slot)](DailyFishView& self)
    {
        self._bubbles->Stop();
        self.GetNode().SetParent(*target);
        self.GetNode().KeepNewParent();
        self.GetNode().SetPlace(Place::Center(target->Size()));
    };
    const float turn = isToTheRight ? FishTurnSeconds : 0;
    Sequence sequence;
    sequence.AppendCallback(this, &DailyFishView::PlayMoveSound)
        .Append(Tween::ScaleX(_fish, isToTheRight ? -1 : 1, turn))
        .Append(Tween::MoveWorld(this, slot.WorldCenter(), Config.AnimationDuration))
        .Append(Tween::ScaleX(_fish, 1, turn))
        .AppendCallback(this, settle)
        .SetTag(this);
    return sequence;
}

Sequence DailyFishView::PlayCollectAnimation(Node& progressView)
{
    Tweens::Complete(this);
    GetNode().SetParent(progressView, Node::Keep::ScreenPlace);
    const float half = Config.CollectDuration / 2;
    Sequence sequence;
    sequence.AppendCallback(this, &DailyFishView::PlayFlySound)
        .Append(FlyInArc(*this, progressView.WorldCenter(), Config.CollectJumpPower, Config.CollectDuration)
                    .SetEase(Ease::InOutSine))
        .Insert(half, Tween::Fade(this, 0, half).SetEase(Ease::InQuad))
        .Insert(half, Tween::Scale(this, Config.CollectTargetScale, half));
    return sequence;
}

void DailyFishView::OnReset()
{
    Tweens::Kill(this);
    _bubbles->Stop();
    _bubbles->Clear();
    _fish->GetNode().SetScale(1);
    GetNode().SetOpacity(1);
}

void DailyFishView::PlayMoveSound()
{
    Sounds().PlaySound(AudioName::RuvuvovodFishMovement);
}

void DailyFishView::PlayFlySound()
{
    Sounds().PlaySound(AudioName::RuvuvovodFishFly);
}
