#include "kit/sound/PlayerSoundController.h"

PlayerSoundController::PlayerSoundController(SoundManager& sounds, SoundPlayerSettings& settings)
    : _sounds(sounds),
      _settings(settings)
{
    UpdateMusic();
}

void PlayerSoundController::SetEnableMusic(bool isEnabled)
{
    _settings.IsMusicMuted = !isEnabled;
    UpdateMusic();
}

void PlayerSoundController::UpdateMusic()
{
    // Both run all the time, and their volumes tell which one is heard: that of the place where the player is.
    for (const AudioName name : {AudioName::MainThemeMusic, AudioName::DepthSecretsAmbient})
        _settings.IsMusicMuted ? _sounds.StopSound(name) : _sounds.PlaySound(name);
    // A festive day starts its own music again when it comes next.
    if (_settings.IsMusicMuted)
        _sounds.StopSound(AudioName::StarDayAmbientMusic);
}
