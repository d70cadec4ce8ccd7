#include "game/app/composition/Composition.h"

#include "game/sound/PlayerSoundController.h"

void InstallSounds(Container& scene)
{
    scene.Bind<SoundManager>();
    scene.Bind<PlayerSoundController>().Eager();
}
