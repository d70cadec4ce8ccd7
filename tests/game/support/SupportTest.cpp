#include "app/journeys/JourneyDesktop.h"
#include "base/text/Split.h"
#include "engine/app/App.h"
#include "game/account/SyncController.h"
#include "game/analytics/providers/UserDeviceAnalytics.h"
#include "game/cove/MainMenuFixture.h"
#include "game/progress/QuestsEvents.h"
#include "game/support/AppsLinksHelper.h"
#include "game/support/DataEncrypt.h"
#include "game/support/FeedbackHelper.h"
#include "game/support/ScreenshotManager.h"
#include "game/support/ShareManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"
#include "services/device/BuildSettings.h"
#include "services/device/DeviceInfo.h"
#include "services/device/ReadMachineInfo.h"

namespace
{
class SupportTest : public MainMenuFixture
{
protected:
    const std::vector<std::string>& Opened() { return Get<JourneyDesktop>().Opened(); }

    static std::string Unescape(const std::string& text)
    {
        std::string result;
        for (size_t i = 0; i < text.size(); i += text[i] == '%' ? 3 : 1)
            result += text[i] == '%' ? char(std::stoi(text.substr(i + 1, 2), nullptr, 16)) : text[i];
        return result;
    }
};
}

TEST_F(SupportTest, OnlyWebAndMailLinksAreOpened)
{
    std::vector<std::string> heard;
    Get<QuestsEvents>().OnLinkOpened.Add(
        &Player, [&](JourneyPlayer&, const std::string& link) { heard.push_back(link); });
    for (const char* link : {"", "file:///bin/sh", "--help", "x-https://a", "https", "https://a.example/1"})
        Get<AppsLinksHelper>().OpenLink(link);
    EXPECT_EQ(Opened(), std::vector<std::string>{"https://a.example/1"});
    Player.Run(0.9);
    EXPECT_TRUE(heard.empty());
    Player.Run(0.2);
    EXPECT_EQ(heard, Opened());
}

TEST_F(SupportTest, TheMailCarriesItsFactsWhateverTheyContain)
{
    Get<Device>().Model = "$(x) & \"+";
    Get<BuildSettings>().SupportAddress = "help@a.example";
    Get<UserDeviceAnalytics>().AppmetricaDeviceId = "d1";
    Get<PlayerSettings>().InstallDate = int((Get<MyDtTime>().UtcNow() - DateTime::UnixEpoch()).TotalHours()) - 36;
    Get<FeedbackHelper>().SendMail();

    const auto parts = Split(Opened().at(0), "&body=");
    EXPECT_EQ(parts.at(0), "mailto:help@a.example?subject=Tessarine%20Cove%3A%20Support%20Feedback%20");
    EXPECT_EQ(parts.at(1).find_first_of("$ &\"+\n"), std::string::npos);
    const auto lines = Split(Unescape(parts[1]), "\n");
    ASSERT_EQ(lines.size(), 15u + 1);
    EXPECT_EQ(lines[2], "Model: $(x) & \"+");
    EXPECT_EQ(lines[8], "Cloud: False");
    EXPECT_EQ(
        Get<DataEncrypt>().Decrypt(lines[9].substr(6), "BoltQuarryPen4816"),
        "Appmetrica: d1\nFirestore: " + Get<SyncController>().UserId());
    EXPECT_EQ(lines[10], "Level: 1");
    EXPECT_EQ(lines[12], "DaysInGame: 1");
    EXPECT_EQ(lines[13], "Please write your message below:");
}

TEST_F(SupportTest, PicturesLieAmongThePlayersFiles)
{
    const auto isPicture = [&](const char* name)
    { return Get<Files>().Read(name).value_or("").starts_with("\x89PNG"); };
    Player.Game().SetWindowSize({135, 240});
    auto& screenshots = Get<ScreenshotManager>();
    screenshots.TakeScreenshot("1.png", screenshots.CreateScreenshotStorage("levels", "robot"));
    Player.RunFrame();
    EXPECT_TRUE(isPicture("robot/levels/1.png"));

    Get<ShareManager>().AskFriends();
    EXPECT_TRUE(isPicture("share_screenshot.png"));
    EXPECT_EQ(Get<IClipboard>().Text(), "Can you find the word?market://details?id=org.tessarinecove.game");

    // Width, height, bit depth and colour type in the header of the file.
    EXPECT_EQ(
        Get<ShareManager>().TakeScreenshot(54, 96)->substr(16, 10), std::string("\0\0\0\x36\0\0\0\x60\x08\x02", 10));
    EXPECT_FALSE(Get<ShareManager>().TakeScreenshot(0, 96));
}

TEST(DataEncryptTest, GivesWhatTheSupportTeamsToolReads)
{
    BuildSettings settings;
    settings.Salt = "0001020304050607";
    const DataEncrypt cipher(settings);
    EXPECT_EQ(cipher.Encrypt("Appmetrica: d1\nFirestore: u1", "test"), "K8QnSl8X/XxrMWzkU1QVw0/RdoyjPa9ksq8ymeDZNgY=");
    EXPECT_EQ(cipher.Encrypt("", "").size(), 24u);
}

TEST(DeviceInfoTest, ReadsVersionAndRegion)
{
    const std::array<const char*, 3> systems[] = {
        {"android", "Android OS 13 / API-33", "13"},
        {"android", "Android OS 13", ""},
        {"ios", "iOS 17.2", "17.2"},
        {"other", "Android OS 13 / API-33", ""}};
    for (const auto& [platform, description, version] : systems)
    {
        Device device;
        device.Platform = platform;
        device.OperatingSystem = description;
        EXPECT_EQ(DeviceInfo(device).GetDeviceOsVersion(), version) << description;
    }
    const std::pair<const char*, const char*> locales[] = {{"de_DE", "DE"}, {"pt_BR.UTF-8", "BR"}, {"de_AT@euro", "AT"},
                                                           {"C", ""},       {"C.ISO_8859", ""},    {"", ""}};
    for (const auto& [locale, region] : locales)
        EXPECT_EQ(RegionOfLocale(locale), region) << locale;
}
