#include "kit/sound/PlayerSoundController.h"

PlayerSoundController::PlayerSoundController(SoundManager& sounds, PlayerSettings& player)
    : _sounds(sounds),
      _player(player)
{
    UpdateMusic();
}

void PlayerSoundController::SetEnableMusic(bool isEnabled)
{
    _player.IsMusicMuted = !isEnabled;
    UpdateMusic();
}

void PlayerSoundController::UpdateMusic()
{
    // Both run all the time, and their volumes tell which one is heard: that of the place where the player is.
    for (const AudioName name : {AudioName::MainThemeMusic, AudioName::DepthSecretsAmbient})
        _player.IsMusicMuted ? _sounds.StopSound(name) : _sounds.PlaySound(name);
    // A festive day starts its own music again when it comes next.
    if (_player.IsMusicMuted)
        _sounds.StopSound(AudioName::StarDayAmbientMusic);
}
