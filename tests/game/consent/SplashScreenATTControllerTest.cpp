#include "game/consent/tracking/SplashScreenATTController.h"

#include "game/cove/MainMenuFixture.h"
#include "services/cloud/transports/EmbeddedCloudTransport.h"

namespace
{
class SplashScreenATTControllerTest : public MainMenuFixture
{
protected:
    SplashScreenATTControllerTest() { Player.RunFrame(); }

    SplashScreenATTController& Panel = SplashScreenATTController::Build(Player.Game().CurrentStage()->Nodes.Root());
};
}

TEST_F(SplashScreenATTControllerTest, ExplainsOnlyWhenTheConfigurationWantsIt)
{
    EXPECT_TRUE(Panel.ShowPre().IsEnded());
    EXPECT_FALSE(JourneyPlayer::IsVisible(Panel.GetNode()));

    Get<EmbeddedCloudTransport>().Publish(
        "pre_att_dialog_config",
        R"({"version":"9.0.0","config":{"enabled":true,"title":{"en":"A question"},"description":{"en":"Why?"}}})");
    Player.Run(1);
    const Task<> reading = Panel.ShowPre();
    Player.Run(1);
    EXPECT_FALSE(reading.IsEnded());
    Player.Tap("PreAttDialog/Panel/Common.Ok");
    Player.Run(1);
    EXPECT_TRUE(reading.IsEnded());
    EXPECT_FALSE(JourneyPlayer::IsVisible(Panel.GetNode()));
}
