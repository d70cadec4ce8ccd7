#include "app/composition/Room.h"
#include "game/hints/choosing/OpenCharacterChooseScreenView.h"
#include "game/hints/effects/HintAnimationTypeState.h"
#include "game/hints/effects/HintEffect.h"
#include "game/hints/effects/HintEffectViews.h"
#include "game/hints/hand/HintCursorMechanicController.h"
#include "game/hints/hand/RVCellHintRemoteConfig.h"
#include "game/hints/hand/RVHintPlayerSettings.h"
#include "game/hints/hand/RVHintView.h"
#include "game/hints/HintJourneyFunctions.h"
#include "game/hints/offers/HintRewardedButtonRemoteConfig.h"
#include "game/hints/offers/NoMoneyDialogs.h"
#include "game/hints/offers/NoMoneyHintBehaviourRemoteConfig.h"
#include "game/hints/offers/RewardHintTutorialDialogController.h"
#include "game/hints/usage/HintUsagesRemoteConfig.h"

namespace
{
void InstallHintsForGame(Container& game)
{
    game.Bind<HintUsagesRemoteConfig, IJsonConfig>();
    game.Bind<HintRewardedButtonRemoteConfig, IJsonConfig>();
    game.Bind<HintCursorMechanicRemoteConfig, IJsonConfig>();
    game.Bind<NoMoneyHintBehaviourRemoteConfig, IJsonConfig>();
    game.Bind<RVCellHintRemoteConfig, IJsonConfig>();
    game.Bind<RVHintPlayerSettings>();
    game.Bind<HintAnimationTypeState>();
}

// The buttons and their services are added by GamePanel.
void InstallHintsForScene(Container& scene, Node&)
{
    auto& elements = scene.Get<UIElementsPool>();
    elements.AddTemplate<HintEffect>({.InitialSize = 0});
    elements.AddTemplate<HintUseMissileView>({.InitialSize = 0});
    elements.AddTemplate<HintUseBubbleView>({.InitialSize = 0});
    elements.AddTemplate<HintCompleteStarView>({.InitialSize = 0});
    elements.AddTemplate<HintCompleteLightView>({.InitialSize = 0});
    elements.AddTemplate<RVHintView>({.InitialSize = 0});
    scene.Get<ScreensPool>().AddTemplate<OpenCharacterChooseScreenView>({.InitialSize = 0});
}
}

Room HintsRoom()
{
    return {
        .InstallForGame = InstallHintsForGame,
        .InstallForScene = InstallHintsForScene,
        .Dialogs =
            {
                DialogOf<NoMoneyToCoinsDialogController>(),
                DialogOf<NoMoneyToRewardedDialogController>(),
                DialogOf<RewardHintTutorialDialogController>(),
            },
        .AddJourneyFunctions = AddHintJourneyFunctions,
    };
}
