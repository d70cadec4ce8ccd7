#include "ads/AdsRig.h"
#include "ads/banner/BannerRefreshPolicy.h"
#include "base/json/Records.h"

TEST(AdConfigurationTest, TheReasonNamesThePathToTheFirstFault)
{
    using D = AdConfiguration&;
    const std::vector<std::pair<void (*)(D), std::string>> cases{
        {[](D) {}, ""},
        {[](D d) { d.Rewards.reset(); }, "Rewards is null"},
        {[](D d) { d.Rewards->clear(); }, "Rewards is empty"},
        {[](D d) { d.Rewards->at(1).reset(); }, "Rewards[1] is null"},
        {[](D d) { d.Validate.reset(); }, "Validate is null"},
        {[](D d) { d.Validate->RetryConfiguration->RetryTimeouts->clear(); },
         "Validate: RetryConfiguration: RetryConfiguration: IsEnabled is true but RetryTimeouts is empty"},
        {[](D d) { d.Interstitials->at(0)->AdUnitConfiguration->AdUnit = "0000000000000a1"; },
         "Interstitials[0]: AdUnitConfiguration: AdUnitConfiguration.AdUnit 0000000000000a1 must be a 16-character "
         "hexadecimal MAX id"},
        {[](D d) { d.Interstitials->at(2)->ShowConfiguration->NoResultTimeout = -1; },
         "Interstitials[2]: ShowConfiguration: ShowConfiguration: NoResultTimeout or RewardAfterHideTimeout is "
         "negative"},
        {[](D d) { d.Rewards->at(0)->LoadConfiguration.reset(); },
         "Rewards[0]: FullscreenConfiguration.LoadConfiguration is null"},
        {[](D d) { d.Banners->at(0)->LoadConfiguration->RetryIntervals->at(2) = -1; },
         "Banners[0]: LoadConfiguration: BannerLoadConfiguration.RetryIntervals[2] is negative"},
        {[](D d) { d.Rewards->at(1)->AdUnitConfiguration->AdUnit = "00000000000000A1"; },
         "Rewards[1]: AdUnit 00000000000000A1 is already declared in Interstitials[0]"},
        {[](D d) { d.Selectors->Interstitial->AdUnits->at(1) = "00000000000000b1"; },
         "Selectors: Interstitial: IsEnabled is true but AdUnits[00000000000000b1] is not declared in Interstitials"},
        {[](D d) { d.Selectors->Reward = RewardedSelectorConfiguration{{.AdUnits = std::vector<std::string>()}}; },
         "Selectors: Reward: FullscreenSelectorConfiguration.AdUnits is empty"},
        {[](D d) { d.Selectors->Reward->Revenue->RevenueMultipliers->at(1) = -1; },
         "Selectors: Reward: Revenue: SelectorRevenueConfiguration.RevenueMultipliers[1] is negative"},
        {[](D d) { d.Selectors->Banner->RequestCount = 4; },
         "Selectors: Banner: BannerSelectorConfiguration.RequestCount is greater than MinimumRequestCount"},
        {[](D d) { d.Banners->at(0)->LoadConfiguration->IsManualLoadEnabled = false; },
         "Selectors: Banner: IsEnabled is true but Banners[00000000000000c1].LoadConfiguration.IsManualLoadEnabled is "
         "false"},
    };
    for (const auto& [damage, reason] : cases)
    {
        AdConfiguration document = AdDocuments::WithSelectors();
        damage(document);
        EXPECT_EQ(document.IsValid().Reason, reason);
        EXPECT_EQ(document.IsValid().IsValid, reason.empty());
        // The text distinguishes a missing list, an empty list and an empty entry.
        EXPECT_EQ(ReadRecord<AdConfiguration>(WriteRecord(document)).IsValid().IsValid, reason.empty());
    }
}

TEST(AdConfigurationTest, UnitsAreReadInLowerCaseAndListedOnce)
{
    const auto remote = ReadRecord<AdConfiguration>(R"({"Banners":[{"AdUnitConfiguration":{"AdUnit":"C2"}}],
        "Rewards":[{"AdUnitConfiguration":{"AdUnit":" 00000000000000B1 "}},null,{"AdUnitConfiguration":{"AdUnit":" "}}]})");
    EXPECT_EQ(remote.GetAdUnitList(), (std::vector<std::string>{"00000000000000b1", "c2"}));
    EXPECT_EQ(remote.Rewards->front()->Format, AdFormat::Reward);

    AdSettings settings("", 0, 0, AdDocuments::Packaged(), remote, "");
    EXPECT_EQ(settings.GetAdUnitList().size(), 4u);
    EXPECT_EQ(settings.GetAdUnitList(AdFormat::Banner), (std::vector<std::string>{"00000000000000c1", "c2"}));
    EXPECT_TRUE(settings.ApplyConfig(AdDocuments::OtherUnits()));
    EXPECT_FALSE(settings.ApplyConfig(remote));
    EXPECT_EQ(settings.GetAdUnitList().size(), 6u);
}

// Three rules that IsValid does not check.
TEST(AdConfigurationTest, ThePackagedUnitsHaveRetryDelaysAndTimeouts)
{
    const AdConfiguration document = AdDocuments::Packaged();
    ASSERT_EQ(document.IsValid().Reason, "");
    auto units = EntriesOf<FullscreenConfiguration>(document.Interstitials);
    for (const auto& video : EntriesOf<FullscreenConfiguration>(document.Rewards))
    {
        units.push_back(video);
        EXPECT_EQ(
            HouseAdRequest::VideoSeconds + video.ShowConfiguration->RewardAfterHideTimeout,
            AdDocuments::MinWatchedSeconds());
    }
    for (const FullscreenConfiguration& unit : units)
    {
        EXPECT_TRUE(unit.LoadConfiguration->NoResultTimeout > 0 && unit.ShowConfiguration->NoResultTimeout > 0);
        for (int failures = 1; failures < 20; ++failures)
            EXPECT_GT(EntryForAttempt(*unit.LoadConfiguration->LoadTimeouts, failures), 0);
    }
    for (const auto& banner : EntriesOf<BannerConfiguration>(document.Banners))
    {
        EXPECT_GT(banner.LoadConfiguration->NoResultTimeout, 0);
        for (int failures = 0; failures < 20; ++failures)
            EXPECT_GT(BannerRefreshDelays::Resolve(*banner.LoadConfiguration, failures), 0);
    }
}
