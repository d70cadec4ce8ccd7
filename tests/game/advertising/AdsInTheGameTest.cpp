#include "app/journeys/JourneyWorld.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/advertising/AdPlaceholderView.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/AdsPlayerSettings.h"
#include "game/advertising/Advertise.h"

#include <gtest/gtest.h>

namespace
{
// Situations that a journey cannot produce.
class AdsInTheGameTest : public testing::Test
{
protected:
    AdsInTheGameTest()
    {
        World.Reset(Json::Parse(R"({"ads":{"fill":{"interstitial":1}}})"));
        Player.Start({});
        Player.Run(5);
    }

    template <class T>
    T& Get()
    {
        return Player.Services().Get<T>();
    }

    JourneyWorld World;
    JourneyPlayer Player{World};
};
}

TEST_F(AdsInTheGameTest, GameTimeContinuesAfterAPlaceholderThatWasShownTwice)
{
    auto& placeholder = Get<AdPlaceholderView>();
    placeholder.Show({});
    placeholder.Show({});
    EXPECT_EQ(Get<Clocks>().Scale(), 0);
    placeholder.Hide();
    EXPECT_EQ(Get<Clocks>().Scale(), 1);
}

TEST_F(AdsInTheGameTest, AShowThatThrowsLeavesNoAdNotedAsOnScreen)
{
    auto& noted = Get<AdsPlayerSettings>().LastShowCreativeType;
    noted = AdCreativeType::Rewarded;
    const auto show = Get<AdsController>().Rewarded().Show(RewardedPlacements::None);
    EXPECT_THROW(show.Result(), MissingKey);
    EXPECT_EQ(noted.Get(), AdCreativeType::None);
}

TEST_F(AdsInTheGameTest, AShowWhoseResultIsIgnoredEndsByItsTimeLimit)
{
    auto& ads = Get<AdsController>();
    for (const AdFormat format : {AdFormat::Reward, AdFormat::Inter})
        for (const bool isIgnored : {true, false})
        {
            Get<Advertise>().SetIsIgnoreResultCallback(format, isIgnored);
            EXPECT_EQ(Get<Advertise>().GetIsIgnoreResultCallback(format), isIgnored);
            const auto show =
                format == AdFormat::Reward
                    ? ads.Rewarded().Show(RewardedPlacements::Store)
                    : ads.Interstitial().Show(InterstitialPlacements::InterstitialInsteadOfRewarded, true);
            Player.Run(9);
            EXPECT_NE(show.IsEnded(), isIgnored);
            Player.Run(3);
            EXPECT_EQ(show.Result().value().IsSuccess, !isIgnored);
        }
}
