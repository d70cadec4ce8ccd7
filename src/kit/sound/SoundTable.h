#pragma once

#include "kit/sound/AudioName.h"

#include <vector>

// How a sound behaves when it is asked for again while it is heard.
enum class SoundKind
{
    Plain,     // begins anew
    Separate,  // sounds on top of itself
    Repeating, // drops what comes too soon
    Looping,   // begins anew, and goes on until it is stopped
    Music,     // loops, and follows the music setting
};

// One line for each sound of the game.
struct SoundRecord
{
    AudioName Name;
    // In content/sounds.
    const char* File;
    SoundKind Kind = SoundKind::Plain;
    // Evens out names that share a file, and keeps music below the sounds.
    float Volume = 1;
};

const std::vector<SoundRecord>& SoundTable();
