#pragma once

#include "engine/tweens/Sequence.h"
#include "game/events/letters/CharacterEventMechanicView.h"

// The octopus that walks along its word.
class OctopusCharacterEventMechanicView : public CharacterEventMechanicView
{
public:
    static OctopusCharacterEventMechanicView& Build(Node& parent);

    Sequence PlayMoveToNextCharacterAnimation(Node& nextCharacter);
    // The octopus walks off to the right and returns to the pool.
    Sequence PlayOutWordAnimation(Callback<> onComplete);

private:
    Sequence Walk(Vec2 position);

    Ref<ParticleView> _particles;
};
