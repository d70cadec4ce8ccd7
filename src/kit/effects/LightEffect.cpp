#include "kit/effects/LightEffect.h"

#include "kit/effects/SelfStartingAnimations.h"
#include "kit/widgets/Shapes.h"

LightEffect& LightEffect::AddTo(Node& parent, const Place& place)
{
    Node& light = parent.AddNode("Light", place);
    light.Add<ScaleAnimation>(1.08f, 1.2f);
    // Both rings have the same rays. If they were equally strong, they would flicker where they overlap.
    Node& back = AddImage(light, Place::Fill(), "scenes/rays").GetNode();
    back.SetOpacity(0.4f);
    back.Add<RotationAnimation>(-360.f, 20.f);
    AddImage(light, Place::Fill(), "scenes/rays").GetNode().Add<RotationAnimation>(360.f, 30.f);
    return light.Add<LightEffect>();
}

LightEffect& LightEffect::AddCircle()
{
    AddImage(GetNode(), Place::Stretch({0.15f, 0.15f}, {0.85f, 0.85f}), "glyphs/glow").GetNode().MoveToBack();
    return *this;
}

void LightEffect::SetPlayOnEnable(bool isPlaying)
{
    for (SelfStartingAnimation* animation : GetNode().FindAllInSubtree<SelfStartingAnimation>())
        animation->IsPlayAutomatically = isPlaying;
}

void LightEffect::Setup(Color color)
{
    for (Image* rays : GetNode().FindAllInSubtree<Image>())
        rays->SetColor(color);
}

void LightEffect::PlayAnimation()
{
    for (SelfStartingAnimation* animation : GetNode().FindAllInSubtree<SelfStartingAnimation>())
        animation->Play();
}

void LightEffect::ResetAnimation()
{
    for (SelfStartingAnimation* animation : GetNode().FindAllInSubtree<SelfStartingAnimation>())
        animation->Stop();
}
