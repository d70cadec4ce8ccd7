#include "game/play/panel/AdBannerPanel.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/Advertise.h"
#include "game/events/machine/EventMechanicsPlayerSettings.h"
#include "game/play/board/WordsBoardController.h"
#include "game/play/panel/ControlPanel.h"
#include "game/play/PlayFixture.h"
#include "kit/dialogs/DialogsManager.h"

using AdBannerPanelTest = PlayFixture;

// These levels have the fullest boards, which need the most space.
TEST_F(AdBannerPanelTest, TheControlPanelMakesRoomForALevel)
{
    const Node& panel = Levels().GetNode().FindInSubtree<ControlPanel>()->GetNode();
    const auto bottom = [&] { return panel.WorldCenter().Y - panel.Size().Y / 2; };
    const float lowest = bottom();
    AdBannerController& banner = Get<AdsController>().Banner();
    Player().IsGameElementTutorialShown("RewardRoad") = true;
    for (const auto type : {EventMechanicType::RedStar, EventMechanicType::Octopus, EventMechanicType::TwoFishes})
        Get<EventMechanicsPlayerSettings>().SetTutorialShown(type, true);
    Get<Advertise>().Setup();
    Run(2);
    for (const int level : {25, 985, 990, 997})
        for (const bool hasBanner : {true, false})
        {
            Player().SetNoAds(!hasBanner);
            Player().TotalLevelId = level;
            // Dialogs that open by themselves in the main menu would keep the banner away.
            Get<DialogsManager>().CloseAllDialogsImmediately<BaseDialogController>();
            OpenLevel();
            EXPECT_GE(Levels().GetNode().FindInSubtree<WordsBoardController>()->CellSize().Y, 64) << level;
            EXPECT_GE(panel.Size().Y, (hasBanner ? 0.84f : 1) * ControlPanel::DesignHeight) << level;
            // Nothing jumps when a dialog hides the banner.
            banner.Hide();
            Run(0.1);
            EXPECT_FLOAT_EQ(bottom() - lowest, hasBanner ? AdBannerPanel::Height : 0) << level;
            Levels().OnBack();
            Run(1);
        }
}
