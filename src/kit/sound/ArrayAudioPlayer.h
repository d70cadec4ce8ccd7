#pragma once

#include "base/enums/Enum.h"
#include "base/random/Random.h"
#include "kit/sound/AudioName.h"

#include <vector>

class SoundManager;

// Groups of sounds that belong together.
ENUM(
    ArrayAudioPlayerName, SelectCharacter, CollectCoin, CollectHint, AquariumStar, RuvuvovodStarFinalScreen,
    RuvuvovodProgressStar)

// Plays one sound of a group: by index, such as a higher note for each selected letter, or at random, as for coins.
class ArrayAudioPlayer : public Object
{
public:
    ArrayAudioPlayer(SoundManager& sounds, std::vector<AudioName> names) : _sounds(sounds), _names(std::move(names)) {}

    void PlayRandomSound();
    // An index out of range is logged and plays nothing.
    void PlaySoundByIndex(int index);

private:
    SoundManager& _sounds;
    std::vector<AudioName> _names;
    // A separate generator, so that sounds do not change the random numbers of the game.
    Random _random{1};
};
