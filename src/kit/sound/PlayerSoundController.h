#pragma once

#include "kit/sound/SoundManager.h"
#include "kit/sound/SoundPlayerSettings.h"

// The player's two switches, for sounds and for music. Creating this service starts the music.
class PlayerSoundController : public Object
{
public:
    PlayerSoundController(SoundManager& sounds, SoundPlayerSettings& settings);

    // Sounds that are already playing continue.
    void SetEnableSounds(bool isEnabled) { _settings.IsSoundMuted = !isEnabled; }
    void SetEnableMusic(bool isEnabled);

private:
    void UpdateMusic();

    SoundManager& _sounds;
    SoundPlayerSettings& _settings;
};
