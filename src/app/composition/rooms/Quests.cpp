#include "app/composition/Room.h"
#include "game/quests/buttons/GameScreenQuestsButtonView.h"
#include "game/quests/buttons/MainMenuQuestButtonView.h"
#include "game/quests/days/QuestOpenAppTracker.h"
#include "game/quests/days/QuestsSelection.h"
#include "game/quests/dialog/QuestActions.h"
#include "game/quests/dialog/QuestDialogPanelView.h"
#include "game/quests/dialog/QuestsDialogController.h"
#include "game/quests/QuestCatalogue.h"
#include "game/quests/QuestJourneyFunctions.h"
#include "game/quests/QuestNotificationDialog.h"
#include "game/quests/QuestRemoteConfigsManager.h"
#include "game/quests/QuestsController.h"
#include "game/quests/QuestsHandler.h"
#include "game/quests/QuestsManager.h"
#include "game/quests/QuestsNotificationsQueue.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/screens/MenuColumns.h"

namespace
{
void InstallQuestsForGame(Container& game)
{
    game.Bind<QuestsRemoteConfig, IJsonConfig>();
    game.Bind<QuestsEvents>();
    game.Bind<QuestsPlayerSettings>();
}

void InstallQuestsForScene(Container& scene, Node& root)
{
    scene.Bind<QuestRemoteConfigsManager>();
    scene.Bind<QuestActions>();
    scene.Bind<QuestCatalogue>();
    scene.Bind<QuestsManager>();
    scene.Bind<QuestsHandler>();
    scene.Bind<DefaultDailyQuestsGenerator>();
    scene.Bind<CheatsDailyQuestsGenerator>();
    scene.Bind<QuestsSelection>();
    scene.Bind<QuestsTimers>();
    scene.Bind<QuestsNotificationsQueue>();
    // The order matters: QuestsController must offer quests before the tracker can count the new day for them.
    scene.Bind<QuestsController>().Eager();
    scene.Bind<QuestOpenAppTracker>().Eager();

    scene.Get<DialogsPool>().AddTemplate<QuestNotificationDialog>();
    scene.Get<UIElementsPool>().AddTemplate<QuestDialogPanelView>({.InitialSize = 0});
    scene.Get<UIElementsPool>().AddTemplate<SocialQuestDialogPanelView>({.InitialSize = 0});
    MainMenuQuestButtonView::AddTo(scene.Get<MenuColumns>());
    scene.BindInstance(*root.FindInSubtree<GameScreenQuestsButtonView>());
}
}

Room QuestsRoom()
{
    return {
        .InstallForGame = InstallQuestsForGame,
        .InstallForScene = InstallQuestsForScene,
        .Dialogs = {DialogOf<QuestsDialogController>()},
        .AddJourneyFunctions = AddQuestJourneyFunctions,
    };
}
