#include "game/events/letters/octopus/OctopusCharacterEventMechanicView.h"

#include "engine/drawing/shapes/ParticleView.h"
#include "engine/tweens/Tweens.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float OctopusStepSeconds = 0.5f;
}

OctopusCharacterEventMechanicView& OctopusCharacterEventMechanicView::Build(Node& parent)
{
    auto& view = AddView<OctopusCharacterEventMechanicView>(parent, "Octopus");
    AddImage(view.Content(), Place::Fill(), "creatures/octopus");
    view._particles = view.AddTrail();
    return view;
}

Sequence OctopusCharacterEventMechanicView::PlayMoveToNextCharacterAnimation(Node& nextCharacter)
{
    GetNode().SetParent(nextCharacter, Node::Keep::ScreenPlace);
    GetNode().KeepNewParent();
    return Walk({});
}

Sequence OctopusCharacterEventMechanicView::PlayOutWordAnimation(Callback<> onComplete)
{
    return Walk(GetNode().Position() + Vec2{GetNode().Size().X, 0})
        .Insert(0, Tween::Fade(Content(), 0, OctopusStepSeconds))
        .AppendCallback(std::move(onComplete))
        .OnKill(Pool().MakeReturnCallback(*this));
}

// Moves the octopus relative to its parent, so that it ends in the right place even if the board is laid out again.
Sequence OctopusCharacterEventMechanicView::Walk(Vec2 position)
{
    Tweens::Kill(this);
    _particles->Play();
    return Sequence()
        .Append(Tween::Move(this, position, OctopusStepSeconds))
        .AppendCallback(_particles.Get(), &ParticleView::Stop)
        .SetTag(this);
}
