#include "game/store/shop/ShopWords.h"

#include "engine/journeys/JourneyPlayer.h"
#include "engine/journeys/JourneyWords.h"
#include "game/screens/router/GameRouterController.h"

void AddShopWords(JourneyWords& words)
{
    // Works even while the pointer is still fading in. Otherwise the tip would be tapped away before it can be seen.
    words.AddWayOut(
        [](JourneyPlayer& player, GameRouterController& router)
        {
            return router.CurrentRouterElement() == RouterElementType::GameLevel && !player.Game().ForeignStage() &&
                   player.Find("CoinCounter/TutorialCursor").IsActiveInTree() && player.TryTap("ShopButton");
        });
    words.AddWayOut("GiftTutorial/BuyButton");
}
