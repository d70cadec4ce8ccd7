#include "game/store/shop/ShopWords.h"

#include "engine/journeys/JourneyPlayer.h"
#include "engine/journeys/JourneyWords.h"

void AddShopWords(JourneyWords& words)
{
    words.AddWayOut([](JourneyPlayer& player)
                    { return !player.FindAll("CoinCounter/TutorialCursor").empty() && player.TryTap("ShopButton"); });
    words.AddWayOut("GiftTutorial/BuyButton");
}
