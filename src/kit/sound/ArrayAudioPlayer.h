#pragma once

#include "base/enums/Enum.h"
#include "base/random/Random.h"
#include "kit/sound/AudioName.h"

#include <vector>

class SoundManager;

// Rows of sounds that belong together.
ENUM(
    ArrayAudioPlayerName, SelectCharacter, CollectCoin, CollectHint, AquariumStar, RuvuvovodStarFinalScreen,
    RuvuvovodProgressStar)

// Plays one sound of a row: each selected letter has a higher one, coins fall at random.
class ArrayAudioPlayer : public Object
{
public:
    ArrayAudioPlayer(SoundManager& sounds, std::vector<AudioName> names) : _sounds(sounds), _names(std::move(names)) {}

    void PlayRandomSound();
    // An index beyond the row is logged and plays nothing.
    void PlaySoundByIndex(int index);

private:
    SoundManager& _sounds;
    std::vector<AudioName> _names;
    // Its own, so that nothing in the game depends on which sounds were heard.
    Random _random{1};
};
