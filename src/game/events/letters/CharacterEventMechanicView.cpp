#include "game/events/letters/CharacterEventMechanicView.h"

#include "engine/drawing/shapes/ParticleView.h"

void CharacterEventMechanicView::OnSetup()
{
    GetNode().SetPlace(Place::Center({BaseSize, BaseSize}));
    GetNode().SetOpacity(1);
    _content->SetActive(true);
    _content->SetOpacity(1);
    _content->SetScale(1);
}

void CharacterEventMechanicView::OnReset()
{
    _appearing.Kill();
    for (ParticleView* particles : GetNode().FindAllInSubtree<ParticleView>())
    {
        particles->Stop();
        particles->Clear();
    }
}

void CharacterEventMechanicView::PlayAppearAnimation()
{
    _appearing.Kill();
    _content->SetScale(0);
    _appearing = Tween::Scale(*_content, 1, 0.25f).SetEase(Ease::OutBack);
}

ParticleView& CharacterEventMechanicView::AddTrail()
{
    Node& node = GetNode().AddNode("Trail", Place::Center({}));
    node.MoveToBack();
    return node.Add<ParticleView>(ParticleStyle{
        .Picture = "map/bubble-small",
        .Rate = 18,
        .StartDistance = 20,
        .Life = {0.35f, 0.55f},
        .Speed = {50, 120},
        .Gravity = 160,
        .Size = {16, 32},
        .EndScale = 0.6f});
}
