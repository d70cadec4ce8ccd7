#include "game/play/panel/AdBannerPanel.h"
#include "game/advertising/AdsController.h"
#include "game/play/board/WordsBoardController.h"
#include "game/play/panel/ControlPanel.h"
#include "game/play/PlayFixture.h"

using AdBannerPanelTest = PlayFixture;

// The fullest boards of all are the ones that need the room most.
TEST_F(AdBannerPanelTest, TheControlPanelMakesRoomAndComesBack)
{
    Get<AdsController>().Banner().SetLoaded(true);
    for (const int level : {0, 985, 990, 997})
    {
        Player().TotalLevelId = level;
        OpenLevel();
        const Node& panel = Levels().GetNode().FindBelow<ControlPanel>()->GetNode();
        const auto bottom = [&] { return (panel.ToWorld() * panel.Area().Center()).Y - panel.Size().Y / 2; };
        const float bottomWithBanner = bottom();
        EXPECT_GE(Levels().GetNode().FindBelow<WordsBoardController>()->CellSize().Y, 64) << level;
        EXPECT_GE(panel.Size().Y, 0.84f * ControlPanel::DesignHeight) << level;

        Get<AdsController>().Banner().Hide();
        Run(0.1);
        EXPECT_FLOAT_EQ(bottomWithBanner - bottom(), AdBannerPanel::Height) << level;
        EXPECT_FLOAT_EQ(panel.Size().Y, ControlPanel::DesignHeight) << level;
        Levels().OnBack();
        Run(1);
    }
}
