#include "app/composition/Composition.h"

#include "kit/sound/PlayerSoundController.h"

void InstallSounds(Container& scene)
{
    scene.Bind<SoundManager>();
    scene.Bind<PlayerSoundController>().Eager();
}
