#pragma once

#include "base/events/Event.h"

enum class AudioSessionCategory
{
    Unknown = 0,
    Ambient = 1,
    SoloAmbient = 2,
    Playback = 3,
    Record = 4,
    PlayAndRecord = 5,
    MultiRoute = 6,
};

// How the game's sound mixes with that of other programs. Only some phones have this; on this platform, only tests use
// it.
class AudioSession : public Object
{
public:
    AudioSessionCategory Category() const { return _category; }

    void SetCategory(AudioSessionCategory category)
    {
        if (const auto previous = std::exchange(_category, category); previous != category)
            CategoryChanged(previous, category);
    }

    // Passes the previous and the new category.
    Event<AudioSessionCategory, AudioSessionCategory> CategoryChanged;

private:
    AudioSessionCategory _category = AudioSessionCategory::Unknown;
};
