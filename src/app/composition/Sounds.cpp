#include "app/composition/Composition.h"

#include "kit/sound/PlayerSoundController.h"

void InstallSounds(Container& scene)
{
    scene.Bind<SoundPlayerSettings>();
    scene.Bind<SoundManager>();
    scene.Bind<PlayerSoundController>().Eager();
}
