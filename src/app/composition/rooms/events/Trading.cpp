#include "app/composition/Room.h"
#include "game/events/buttons/ScheduleEventsButtonController.h"
#include "game/events/trading/CurrentCustomEventSelector.h"
#include "game/events/trading/CustomEventButtons.h"
#include "game/events/trading/CustomEventEventController.h"
#include "game/events/trading/CustomEventViewProviders.h"
#include "game/events/trading/dialog/CustomEventStartDialogController.h"
#include "game/events/trading/dialog/CustomEventTradeDialogController.h"
#include "game/events/trading/level/CustomEventGameItemView.h"
#include "game/events/trading/TradingJourneyFunctions.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallTradingForGame(Container& game)
{
    game.Bind<CustomEventRemoteConfig, IJsonConfig>();
    game.Bind<CustomEventViewRemoteConfig, IJsonConfig>();
}

template <class View>
View& AddTradeButton(ScheduleEventsButtonController& buttons)
{
    return buttons.AddEventButton<View>(EventMechanicType::CustomEvent, "TradeButton", "icons/basket");
}

void InstallTradingForScene(Container& scene, Node&)
{
    scene.Bind<CustomEventInventory>();
    scene.Bind<CustomEventBoardItemsGeneratorService, ICustomEventBoardItemsGeneratorService>();
    scene.Bind<CustomEventTradeGenerationService, ICustomEventTradeGenerationService>();
    scene.Bind<CustomEventTradesRepository>();
    scene.Bind<CurrentCustomEventSelector, ICurrentCustomEventSelector>();
    scene.Bind<CustomEventViewProviderLocal, ICustomEventViewProvider>();
    scene.Bind<CustomEventEventController, BaseScheduleEventController>();
    scene.Get<UIElementsPool>().AddTemplate<CustomEventGameItemView>({.InitialSize = 0});

    AddTradeButton<CustomEventMainMenuButtonView>(scene.Get<MenuEventButtons>()).ShowTimeOnChip();
    AddTradeButton<CustomEventMainMenuButtonView>(scene.Get<FinalEventButtons>()).ShowTimeOnChip();
    auto& inLevel = AddTradeButton<CustomEventGameScreenButtonView>(scene.Get<LevelEventButtons>());
    // The counts of four items do not fit on the chip. The button's badge shows when a trade is ready.
    inLevel.StatusChip().GetNode().SetActive(false);
    scene.BindInstance(inLevel);
}
}

Room TradingRoom()
{
    return {
        .InstallForGame = InstallTradingForGame,
        .InstallForScene = InstallTradingForScene,
        .Dialogs = {DialogOf<CustomEventStartDialogController>(), DialogOf<CustomEventTradeDialogController>()},
        .AddJourneyFunctions = AddTradingJourneyFunctions,
    };
}
