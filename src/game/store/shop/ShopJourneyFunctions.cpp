#include "game/store/shop/ShopJourneyFunctions.h"

#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/screens/router/GameRouterController.h"

void AddShopJourneyFunctions(JourneyFunctions& functions)
{
    // Works even while the pointer is still fading in. Otherwise the tip would be tapped away before it can be seen.
    functions.AddWayOut(
        [](JourneyPlayer& player, GameRouterController& router)
        {
            return router.CurrentRouterElement() == RouterElementType::GameLevel && !player.Game().ForeignStage() &&
                   player.Find("CoinCounter/TutorialCursor").IsActiveInTree() && player.TryTap("ShopButton");
        });
    functions.AddWayOut("GiftTutorial/BuyButton");
}
