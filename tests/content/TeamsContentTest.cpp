#include "game/play/PlayFixture.h"
#include "game/profile/ProfileRemoteConfig.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/teams/TeamsRemoteConfig.h"

using TeamsContentTest = PlayFixture;

TEST_F(TeamsContentTest, HelpCanBeCollectedAndEveryPortraitHasAPrice)
{
    const TeamsConfig& teams = Get<TeamsRemoteConfig>().GetConfigData();
    // Otherwise an expired request would be hidden from its owner and still block their next one.
    EXPECT_EQ(teams.HelpRequestRestTimeMin, teams.HelpRequestLifetimeHours * 60);
    EXPECT_NO_THROW(InventoryController::ConvertFromContainerItemType(teams.HelpRequestItemType));
    for (const auto tier : {ProfileAvatarTier::Tier1, ProfileAvatarTier::Tier2, ProfileAvatarTier::Tier3})
        EXPECT_GT(Get<ProfileRemoteConfig>().GetConfigData().GetAvatarCost(tier), 0);
}
