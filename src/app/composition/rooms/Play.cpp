#include "app/composition/Room.h"
#include "game/mainlevels/finish/InfinityLevelsInfoDialogController.h"
#include "game/play/combo/ComboRemoteConfig.h"
#include "game/play/extras/BonusWordsConfig.h"
#include "game/play/extras/BonusWordsDialogController.h"
#include "game/play/facts/FactInfoDialogController.h"
#include "game/play/finish/DelightPhrases.h"
#include "game/play/judging/FoundWordsPlayerSettings.h"
#include "game/play/meanings/DataFromServerFilesMeaningWordsProvider.h"
#include "game/play/meanings/DictionaryDialogController.h"
#include "game/play/meanings/IMeaningWordsProvider.h"
#include "game/play/meanings/MeaningWordsController.h"
#include "game/play/meanings/MeaningWordsService.h"
#include "game/play/meanings/WordDescriptionDialogController.h"
#include "game/play/meanings/WordDescriptionOpener.h"
#include "game/play/PlayJourneyFunctions.h"
#include "game/play/wheel/zones/WordWheelConfig.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallPlayForGame(Container& game)
{
    game.Bind<WordWheelRemoteConfig, IJsonConfig>();
    game.Bind<BonusWordsRemoteConfig, IJsonConfig>();
    game.Bind<ComboRemoteConfig, IJsonConfig>();
    game.Bind<FoundWordsPlayerSettings>();
}

void InstallPlayForScene(Container& scene, Node&)
{
    scene.Bind<DataFromServerFilesMeaningWordsProvider, IMeaningWordsProvider>();
    scene.Bind<DelightPhrases>();
    scene.Bind<MeaningWordsService>();
    scene.Bind<MeaningWordsController>();
    scene.Bind<WordDescriptionOpener>();
}
}

Room PlayRoom()
{
    return {
        .InstallForGame = InstallPlayForGame,
        .InstallForScene = InstallPlayForScene,
        .Dialogs =
            {
                DialogOf<BonusWordsDialogController>(),
                DialogOf<DictionaryDialogController>(),
                DialogOf<WordDescriptionDialogController>(),
                DialogOf<FactInfoDialogController>(),
                DialogOf<InfinityLevelsInfoDialogController>(),
            },
        .AddJourneyFunctions = AddPlayJourneyFunctions,
    };
}
