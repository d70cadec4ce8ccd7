#include "game/rewards/screen/RewardJourneyFunctions.h"

#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/rewards/chests/RewardChestMechanicController.h"

void AddRewardJourneyFunctions(JourneyFunctions& functions)
{
    functions.AddWayOut(
        [](JourneyPlayer& player, RewardChestMechanicController& chests)
        {
            if (chests.GetNode().Children().empty())
                return false;
            if (!player.TryTap("RewardScreen/CollectButton"))
                player.TryTap("RewardScreen/Prize");
            return true;
        });
    functions.AddWayOut("WelcomeGiftDialogController/CollectButton");
    functions.AddWayOut("CalendarRewardDialogController/CollectButton");
}
