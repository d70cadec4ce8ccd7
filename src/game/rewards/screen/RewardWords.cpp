#include "game/rewards/screen/RewardWords.h"

#include "engine/journeys/JourneyPlayer.h"
#include "engine/journeys/JourneyWords.h"
#include "game/rewards/chests/RewardChestMechanicController.h"

void AddRewardWords(JourneyWords& words)
{
    words.AddWayOut(
        [](JourneyPlayer& player, RewardChestMechanicController& chests)
        {
            if (chests.GetNode().Children().empty())
                return false;
            if (!player.TryTap("RewardScreen/CollectButton"))
                player.TryTap("RewardScreen/Prize");
            return true;
        });
    words.AddWayOut("WelcomeGiftDialogController/CollectButton");
    words.AddWayOut("CalendarRewardDialogController/CollectButton");
}
