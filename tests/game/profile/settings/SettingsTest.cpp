#include "kit/dialogs/DialogsFixture.h"

#include "game/analytics/RecordedReports.h"
#include "game/profile/settings/SelectLanguageDialogController.h"
#include "game/profile/settings/SettingsDialogController.h"
#include "game/profile/settings/SettingsRow.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/SoundPlayerSettings.h"

#include <algorithm>

namespace
{
template <SettingsFeatureType type>
struct TestFeature : Object, ISettingsFeature
{
    SettingsFeatureType Type() const override { return type; }
    bool IsAvailable() const override { return IsOffered; }
    void Open() override { ++Openings; }

    bool IsOffered = true;
    int Openings = 0;
};

class SettingsTest : public DialogsFixture
{
protected:
    long CountEvents(std::string_view name)
    {
        const auto& events = Get<RecordedReports>().Events();
        return std::count_if(events.begin(), events.end(), [&](const auto& event) { return event.Name == name; });
    }
};
}

TEST_F(SettingsTest, SwitchesShowWhatIsTrueNow)
{
    Open<SettingsDialogController>();
    EXPECT_EQ(CountEvents("sound_enable") + CountEvents("music_enable"), 0) << "looking changes nothing";
    PressBack();

    Get<SoundPlayerSettings>().IsSoundMuted = true;
    Open<SettingsDialogController>();
    EXPECT_EQ(CountEvents("sound_enable"), 1);
    EXPECT_EQ(Get<RecordedReports>().FindEvent("sound_enable")->Parameters.At("isEnable"), "False");
    Player.Tap("Dialog.Settings.Sound/Switch");
    EXPECT_FALSE(Get<SoundPlayerSettings>().IsSoundMuted);
}

TEST_F(SettingsTest, FeaturesAddWhatTheyOfferNow)
{
    Container& services = Player.Services();
    services.Bind<TestFeature<SettingsFeatureType::Mail>, ISettingsFeature>();
    services.Bind<TestFeature<SettingsFeatureType::Exit>, ISettingsFeature>();
    auto& mail = services.Get<TestFeature<SettingsFeatureType::Mail>>();
    auto& settings = Open<SettingsDialogController>();
    const float height = settings.Panel().Size().Y;
    Player.Tap("Dialog.Settings.Mail");
    Player.Tap("Dialog.Settings.Exit");
    EXPECT_EQ(mail.Openings, 1);
    EXPECT_FALSE(JourneyPlayer::IsVisible(Player.Find("Dialog.Settings.Privacy")));

    mail.IsOffered = false;
    settings.UpdateDialogViews();
    EXPECT_FALSE(JourneyPlayer::IsVisible(Player.Find("Dialog.Settings.Mail")));
    EXPECT_EQ(settings.Panel().Size().Y, height - SettingsRowHeight);
}

TEST_F(SettingsTest, ThePlainListOfLanguagesTicksThePresentOneAndStaysOpen)
{
    auto& dialog = Open<SelectLanguageDialogController>();
    std::vector<std::string> chosen;
    for (const std::string locale : {"de", "ru"})
    {
        Get<PlayerSettings>().LocaleName = locale;
        dialog.SetupDialog({&dialog, [&](BaseDialogController&, std::string name) { chosen.push_back(name); }});
        EXPECT_EQ(Player.Find(locale).Children().size(), 2u) << "its name and the tick";
    }
    EXPECT_EQ(Player.Find("de").Children().size(), 1u);
    Player.Tap("fr");
    EXPECT_EQ(chosen, std::vector<std::string>{"fr"});
    EXPECT_TRUE(dialog.IsOpened());
}
