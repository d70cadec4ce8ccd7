#include "base/files/TemporaryFolder.h"
#include "base/json/Json.h"
#include "engine/preferences/Preferences.h"
#include "game/analytics/conversion/ConversionDataProviderBuilder.h"
#include "game/analytics/conversion/PlayInstallReferrerConversionDataParser.h"
#include "game/analytics/conversion/PlayInstallReferrerProvider.h"
#include "services/store/InstallReferrer.h"

#include <gtest/gtest.h>

namespace
{
// The test itself provides the player's saved data and the store's referrer.
class ConversionDataTest : public testing::Test, public IConversionDataInfoStorageProvider, public IInstallReferrer
{
protected:
    std::string AfConversionData() const override { return SavedData; }
    void SetAfConversionData(const std::string& data) override { SavedData = data; }
    std::string AfMediaSource() const override { return SavedSource; }
    void SetAfMediaSource(const std::string& source) override { SavedSource = source; }
    std::string AppliedMediaSource() const override { return Applied[0]; }
    std::string AppliedCampaign() const override { return Applied[1]; }
    std::string AppliedAgency() const override { return Applied[2]; }

    void StartConnection(Listener listener) override { Connection = listener; }
    std::optional<std::string> GetInstallReferrer() override { return Referrer; }

    std::unique_ptr<IConversionDataProvider> Launch()
    {
        Connection = {};
        const auto apply = [this](const ConversionPropertySetParameters& property, const std::string&)
        { Applied[int(property.PropertyType)] = property.PropertyValue; };
        auto provider = ConversionDataProviderBuilder::Create(*this, apply, "Organic")
                            .WithTargetMediaSourcesGetter([this] { return Table; })
                            .WithAnalyticsEventSender([this](const std::string&, const AnalyticsMap& data)
                                                      { Events.push_back(data.ToJson().Write()); })
                            .Build(Referrers);
        provider->CachePlayInstallReferrer();
        return provider;
    }

    TemporaryFolder Folder;
    Preferences Data{Folder.Path() / "player.dat"};
    PlayInstallReferrerProvider Referrers{*this, Data};
    Listener Connection;
    std::string Referrer;
    TargetMediaSources Table{{"gclid", "search_ads"}};
    std::string SavedData;
    std::string SavedSource;
    std::array<std::string, 3> Applied;
    std::vector<std::string> Events;
};
}

TEST_F(ConversionDataTest, ReadsReferrers)
{
    const std::array<const char*, 3> cases[] = {
        {"utm_source=store&utm_medium=oRganic", "Organic", ""},
        {"utm_source=friend&utm_campaign=spring&utm_medium=(not%20set)", "", "spring"},
        {"pid=clips_int&&x&c=a=b", "clips_int", "a=b"},
        {"GCLID=abc", "search_ads", ""},
        {"UTM_SOURCE=friend", "", ""},
    };
    for (const auto& [referrer, source, campaign] : cases)
    {
        const auto data = PlayInstallReferrerConversionDataParser::ParseConversionData(referrer, Table, "Organic");
        EXPECT_EQ(data.MediaSource, source) << referrer;
        EXPECT_EQ(data.Campaign, campaign) << referrer;
    }
}

TEST_F(ConversionDataTest, AttributionOverwritesAndTheReferrerFillsGaps)
{
    // The saved source, the new information from attribution or the referrer, and the source that results.
    const std::array<std::string, 3> cases[] = {
        {"unknown", R"({"af_status":"ORGANIC"})", "Organic"},
        {"friend", R"({"af_status":"Organic"})", "friend"},
        {"friend", R"({"media_source":"clips"})", "clips"},
        {"friend", "{broken", "friend"},
        {"", "{broken", "unknown"},
        {"Organic", "pid=clips", "clips"},
        {"unknown", "pid=clips", "clips"},
        {"friend", "pid=clips", "friend"},
        {"organic", "pid=organic", "organic"},
        {"Organic", "nothing", "Organic"},
    };
    for (const auto& [saved, said, expected] : cases)
    {
        SavedData = "";
        Data.DeleteKey("_saved_android_install_referrer");
        Applied[0] = saved;
        Referrer = said;
        const auto provider = Launch();
        Connection.OnSetupFinished(Ok);
        said.starts_with('{') ? provider->OnConversionDataSuccess(said) : provider->HandleSyncRemoteConfig();
        EXPECT_EQ(Applied[0], expected) << saved << " and " << said;
    }

    Applied = {"", "A", ""};
    Data.SetString("_saved_android_install_referrer", "c=B");
    Launch()->HandleSyncRemoteConfig();
    EXPECT_EQ(Applied[1], "A");
    Launch()->OnConversionDataSuccess(R"({"campaign":"B","agency":7})");
    EXPECT_EQ(Applied, (std::array<std::string, 3>{"unknown", "B", "7"}));
}

TEST_F(ConversionDataTest, TheSameDataAtALaterStartAreOnlyRemembered)
{
    Launch()->OnConversionDataSuccess(R"({"is_first_launch": true, "af_status":"Organic"})");
    const auto provider = Launch();
    provider->OnConversionDataSuccess(R"({"is_first_launch":false,"af_status":"Organic"})");
    EXPECT_EQ(Events.size(), 1u);

    Referrer = "pid=clips";
    Connection.OnSetupFinished(Ok);
    provider->HandleSyncRemoteConfig();
    EXPECT_EQ(
        Events.back(),
        R"({"appsflyer":{"referrer":"{\"is_first_launch\": true, \"af_status\":\"Organic\"}","media_source":"Organic"},)"
        R"("install_referrer":{"referrer":"pid=clips","media_source":"clips"},"media_source":"clips"})");
}

TEST_F(ConversionDataTest, ALateReferrerWaitsForAnotherTableAndIsKept)
{
    Referrer = "pid=clips";
    Launch();
    Connection.OnSetupFinished(3);

    const auto provider = Launch();
    ASSERT_TRUE(Connection.OnSetupFinished);
    provider->HandleSyncRemoteConfig();
    Connection.OnSetupFinished(Ok);
    provider->HandleSyncRemoteConfig();
    EXPECT_EQ(Applied[0], "");
    Table.Clear();
    provider->HandleSyncRemoteConfig();
    EXPECT_EQ(Applied[0], "clips");

    Launch();
    EXPECT_FALSE(Connection.OnSetupFinished);
}
