#include "game/consent/tracking/EditorATTProvider.h"

#include "game/consent/ProviderUserGeoLocation.h"

#include <gtest/gtest.h>

namespace
{
struct TrackedPlayer : IProviderUserGeoLocation, IATTPrePostDialogsProvider
{
    const ModelUserGeoLocation& UserGeoLocation() const override { return Location; }
    Task<ModelUserGeoLocation> LoadUserLocationRemote() override { return {}; }
    Task<> ShowPost() override { return {}; }
    Task<> ShowPre() override
    {
        IsExplained = true;
        return Task<>::From();
    }

    ModelUserGeoLocation Location;
    bool IsExplained = false;
};
}

TEST(EditorATTProviderTest, ExplainsUnlessTheConsentFormHasDoneSo)
{
    const std::tuple<const char*, bool, bool> cases[] = {
        {"us", true, true}, {"FR", true, false}, {"FR", false, true}, {"", true, false}};
    for (const auto& [country, isConsentRequired, isExplained] : cases)
    {
        TrackedPlayer player;
        player.Location.CountryCode = country;
        EXPECT_TRUE(EditorATTProvider(player).RequestATT(player, isConsentRequired).Result());
        EXPECT_EQ(player.IsExplained, isExplained) << country;
    }
}
