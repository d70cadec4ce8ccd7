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

// One of them on its way through the column.
class MovableFishEventMechanicView : public CharacterEventMechanicView
{
public:
    static MovableFishEventMechanicView& Build(Node& parent);

    void SetDirection(bool isUp);
    // Each letter is told half way to it. Behind the last one the fish fades and gives itself back.
    Sequence PlayMoveByCharactersPathAnimation(
        const std::vector<WordCharacterController*>& path, const Callback<WordCharacterController*>& onCharacterPassed);

private:
    Ref<ParticleView> _particles;
    Ref<Image> _fishImage;
};
