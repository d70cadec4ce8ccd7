#pragma once

#include "kit/sound/AudioName.h"

#include <vector>

// What happens when a sound is played again while it is still playing.
enum class SoundKind
{
    Plain,     // starts over
    Separate,  // plays on top of itself
    Throttled, // ignores a repeat that comes too soon
    Looping,   // starts over, and loops until it is stopped
    Music,     // loops, and follows the music setting
};

// One line for each sound of the game.
struct SoundRecord
{
    AudioName Name;
    // The file in content/sounds, without its extension.
    const char* File;
    SoundKind Kind = SoundKind::Plain;
    // Balances names that share a file, and keeps music quieter than sounds.
    float Volume = 1;
};

const std::vector<SoundRecord>& SoundTable();
