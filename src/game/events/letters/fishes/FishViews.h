#pragma once

#include "engine/tweens/Sequence.h"
#include "game/events/letters/CharacterEventMechanicView.h"

class Image;
class WordCharacterController;

// Two fishes on a letter: one looks up, the other down.
class FishesCharacterEventMechanicView : public CharacterEventMechanicView
{
public:
    static FishesCharacterEventMechanicView& Build(Node& parent);
};

// One of the two fishes on its way through the column.
class MovableFishEventMechanicView : public CharacterEventMechanicView
{
public:
    static MovableFishEventMechanicView& Build(Node& parent);

    void SetDirection(bool isUp);
    // onCharacterPassed is called when the fish is halfway to a letter. Past the last letter, the fish fades and
    // returns to the pool.
    Sequence PlayMoveByCharactersPathAnimation(
        const std::vector<WordCharacterController*>& path, const Callback<WordCharacterController*>& onCharacterPassed);

private:
    Ref<ParticleView> _particles;
    Ref<Image> _fishImage;
};
