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
    // Both tracks play all the time, and only the one for the player's current place has any volume.
    for (const AudioName name : {AudioName::MainThemeMusic, AudioName::DepthSecretsAmbient})
        _settings.IsMusicMuted ? _sounds.StopSound(name) : _sounds.PlaySound(name);
    // Only stopped here: the Star Day restarts this music itself, with its next level.
    if (_settings.IsMusicMuted)
        _sounds.StopSound(AudioName::StarDayAmbientMusic);
}
