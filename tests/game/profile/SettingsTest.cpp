#include "../dialogs/DialogsFixture.h"

#include "game/analytics/AppAnalytics.h"
#include "game/player/PlayerSettings.h"
#include "game/profile/settings/SettingsDialogController.h"

#include <algorithm>

namespace
{
class SettingsTest : public DialogsFixture
{
protected:
    long CountEvents(std::string_view name)
    {
        const auto& events = Get<AppAnalytics>().Events();
        return std::count_if(events.begin(), events.end(), [&](const auto& event) { return event.Name == name; });
    }
};
}

TEST_F(SettingsTest, SwitchesShowWhatIsTrueNow)
{
    Open<SettingsDialogController>();
    EXPECT_EQ(CountEvents("sound_enable") + CountEvents("music_enable"), 0) << "looking changes nothing";
    PressBack();

    Get<PlayerSettings>().IsSoundMuted = true;
    Open<SettingsDialogController>();
    EXPECT_EQ(CountEvents("sound_enable"), 1);
    EXPECT_EQ(Get<AppAnalytics>().FindEvent("sound_enable")->Parameters.At("isEnable"), "False");
    Player.Tap("Dialog.Settings.Sound/Switch");
    EXPECT_FALSE(Get<PlayerSettings>().IsSoundMuted);
}
