#include "game/app/composition/Composition.h"

#include "base/container/Container.h"
#include "game/play/meanings/DataFromServerFilesMeaningWordsProvider.h"
#include "game/play/meanings/MeaningWordsController.h"
#include "game/play/meanings/WordDescriptionOpener.h"

void InstallMeanings(Container& scene)
{
    scene.Bind<DataFromServerFilesMeaningWordsProvider, IMeaningWordsProvider>();
    scene.Bind<MeaningWordsService>();
    scene.Bind<MeaningWordsController>();
    scene.Bind<WordDescriptionOpener>();
}
