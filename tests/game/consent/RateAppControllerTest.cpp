#include "game/consent/rating/RateAppController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/cove/MainMenuFixture.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"
#include "services/device/BuildSettings.h"
#include "services/device/InternetConnectionInfoService.h"

namespace
{
struct ThrowingStore : IRateAppNativeProvider
{
    Task<NativeRateAppRequestResult> Request() override { throw InvalidState("no store"); }
};

using RateAppControllerTest = MainMenuFixture;
}

TEST_F(RateAppControllerTest, AStoreThatFailsHoldsNothingUp)
{
    Get<EmbeddedCloudTransport>().Publish(
        "rate_us_native_dialog_config", R"({"version":"9.0","config":{"only_native":true}})");
    Player.Run(1);
    int completions = 0;
    const Callback<> onComplete = [&] { ++completions; };

    // This build has no store.
    Get<RateAppController>().ShowDialog(onComplete);
    Player.Run(0.1);
    EXPECT_EQ(completions, 1);

    ThrowingStore store;
    RateAppController(
        Get<DialogsManager>(), Get<RateAppDialogRemoteConfig>(), Get<InternetConnectionInfoService>(), store,
        Get<RateAppPlayerSettings>(), Get<PlayerSettings>(), Get<RemoteValues>(), Get<BuildSettings>(), Get<MyDtTime>(),
        Get<AppAnalytics>())
        .ShowDialog(onComplete);
    EXPECT_EQ(completions, 2);
    EXPECT_EQ(ExceptionLog::Entries().size(), 1u);
    EXPECT_EQ(Get<RateAppPlayerSettings>().RateAppOpenCount, 0);
    ExceptionLog::Clear();
}
