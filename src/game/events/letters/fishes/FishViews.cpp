#include "game/events/letters/fishes/FishViews.h"

#include "engine/drawing/shapes/ParticleView.h"
#include "game/play/board/WordCharacterController.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float FishStepSeconds = 0.5f;

// The fish in the pictures face left.
void TurnFish(Image& fish, bool isUp)
{
    fish.SetPicture(isUp ? "creatures/fish-sun" : "creatures/fish-coral");
    fish.GetNode().SetRotation(isUp ? -90 : 90);
}
}

FishesCharacterEventMechanicView& FishesCharacterEventMechanicView::Build(Node& parent)
{
    auto& view = AddView<FishesCharacterEventMechanicView>(parent, "Fishes");
    TurnFish(AddImage(view.Content(), Place::Stretch({-0.2f, 0.06f}, {0.7f, 0.96f}), ""), true);
    TurnFish(AddImage(view.Content(), Place::Stretch({0.3f, 0.04f}, {1.2f, 0.94f}), ""), false);
    return view;
}

MovableFishEventMechanicView& MovableFishEventMechanicView::Build(Node& parent)
{
    auto& view = AddView<MovableFishEventMechanicView>(parent, "SwimmingFish");
    view._fishImage = AddImage(view.Content(), Place::Fill(), "creatures/fish-sun");
    view._particles = view.AddTrail();
    return view;
}

void MovableFishEventMechanicView::SetDirection(bool isUp)
{
    TurnFish(*_fishImage, isUp);
}

Sequence MovableFishEventMechanicView::PlayMoveByCharactersPathAnimation(
    const std::vector<WordCharacterController*>& path, const Callback<WordCharacterController*>& onCharacterPassed)
{
    Sequence swim;
    if (path.empty())
    {
        ResetView();
        return swim;
    }

    _particles->Play();
    float halfWay = FishStepSeconds / 2;
    for (WordCharacterController* letter : path)
    {
        const auto pass = [slot = PoolRef(*letter), onCharacterPassed](MovableFishEventMechanicView&)
        {
            if (slot)
                onCharacterPassed(slot.Get());
        };
        swim.Append(Tween::MoveWorld(this, letter->GetNode().WorldPosition(), FishStepSeconds).SetEase(Ease::Linear))
            .InsertCallback(halfWay, this, pass);
        halfWay += FishStepSeconds;
    }

    const Vec2 step = path.front()->GetNode().WorldPosition() - GetNode().WorldPosition();
    return swim.Append(Tween::MoveWorld(this, path.back()->GetNode().WorldPosition() + step, FishStepSeconds))
        .Join(Tween::Fade(Content(), 0, FishStepSeconds))
        .InsertCallback(halfWay, _particles.Get(), &ParticleView::Stop)
        .SetTag(this)
        .OnKill(Pool().MakeReturnCallback(*this));
}
