#pragma once

#include "kit/sound/SoundManager.h"

// The player's two switches: sounds and music. The music begins with it.
class PlayerSoundController : public Object
{
public:
    PlayerSoundController(SoundManager& sounds, PlayerSettings& player);

    // Sounds that are heard right now go on.
    void SetEnableSounds(bool isEnabled) { _player.IsSoundMuted = !isEnabled; }
    void SetEnableMusic(bool isEnabled);

private:
    void UpdateMusic();

    SoundManager& _sounds;
    PlayerSettings& _player;
};
