#pragma once

#include "game/play/board/LetterState.h"
#include "kit/widgets/FadingImage.h"
#include "kit/widgets/pools/GameEntitiesPool.h"

class Label;

// How the pebbles of the wheel move, in seconds.
struct BoardCharacterConfig
{
    static constexpr float ScaleDuration = 0.12f;
    static constexpr float ColorDuration = 0.1f;
    // What a chosen pebble grows by.
    static constexpr float DeltaScale = 0.06f;
    static constexpr float ShuffleDuration = 0.2f;
};

// A pebble with a letter on the wheel.
class BoardCharacterController : public PoolableGameEntity
{
public:
    static BoardCharacterController& Build(Node& parent);

    // One letter, as the level has it.
    const std::string& Character() const { return _character; }
    void Setup(std::string character, float size);
    // Sets the scale at rest, until Setup is called again.
    void SetupScale(float startSize) { _startScale = startSize; }

    // Choosing the pebble cuts this animation short.
    void PlayAppearAnimation(float delay);
    void PlaySelectAnimation();
    // Flashes the result of the word, then returns to the normal look.
    void PlayUnselectAnimation(LetterState result);

    void OnReset() override;

private:
    std::string _character;
    float _startScale = 1;
    Ref<FadingImage> _pebble;
    Ref<Label> _text;
};
