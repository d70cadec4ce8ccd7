#include "game/aquarium/AquariumPlayerSettings.h"

#include "engine/preferences/Preferences.h"
#include "engine/resources/TextResources.h"

#include <gtest/gtest.h>

TEST(AquariumPlayerSettingsTest, CountsWhatTheShellsCanPayFor)
{
    TextResources texts;
    texts.Set("Configs/AquariumSettings", R"([{"aquariumId":"Italy","items":[
        {"itemId":"bought","cost":1},{"itemId":"a","cost":30},{"itemId":"b","cost":40},{"itemId":"later","cost":1}]}])");
    const AquariumsMetaInfo aquariums(texts);
    Preferences saved;
    AquariumPlayerSettings player(saved);
    player.SaveAquariumState(AquariumId::Italy, {"bought"});
    for (const auto& [shells, count] : {std::pair{29, 0}, {50, 1}, {70, 2}, {500, 2}})
    {
        player.ShellsCount = shells;
        player.UpdateAquariumAvailableItemsCount(aquariums);
        EXPECT_EQ(player.AquariumAvailableItemsTotalCount, count) << shells << " shells";
    }
}
