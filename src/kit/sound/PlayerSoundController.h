#pragma once

#include "kit/sound/SoundManager.h"
#include "kit/sound/SoundPlayerSettings.h"

// The player's two switches: sounds and music. The music begins with it.
class PlayerSoundController : public Object
{
public:
    PlayerSoundController(SoundManager& sounds, SoundPlayerSettings& settings);

    // Sounds that are heard right now go on.
    void SetEnableSounds(bool isEnabled) { _settings.IsSoundMuted = !isEnabled; }
    void SetEnableMusic(bool isEnabled);

private:
    void UpdateMusic();

    SoundManager& _sounds;
    SoundPlayerSettings& _settings;
};
