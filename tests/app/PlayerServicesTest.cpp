#include "app/composition/Composition.h"
#include "base/files/TemporaryFolder.h"
#include "engine/app/App.h"
#include "engine/resources/ResourceFolder.h"
#include "game/analytics/AppAnalytics.h"
#include "game/daily/WhirpoolCollectionRemoteConfig.h"
#include "kit/player/coins/CoinsCounterService.h"
#include "kit/player/PlayerSettings.h"

#include <gtest/gtest.h>

namespace
{
// A start of the game with the player's data in a folder; it ends without a word, as the system ends it.
struct PlayerRun
{
    explicit PlayerRun(const std::filesystem::path& folder)
        : Game({std::make_unique<ManualClock>(), folder, ResourceFolder()})
    {
        Game.Services().Bind<AppAnalytics>();
        Game.Services().Bind<WhirpoolCollectionRemoteConfig>();
        InstallPlayerData(Game.Services());
        Game.Show("Main", [](Stage& stage) { InstallPlayerServices(stage.Services); });
    }
    PlayerSettings& Player() { return Game.Services().Get<PlayerSettings>(); }

    App Game;
};
}

TEST(PlayerServicesTest, AllOfThemCanBeCreated)
{
    const TemporaryFolder folder;
    PlayerRun run(folder.Path());
    run.Game.Step(0.02);
    run.Game.Services().CreateAll();
    run.Game.CurrentStage()->Services.CreateAll();
    EXPECT_EQ(run.Player().TodayStartSessionCount, 1);
}

TEST(PlayerServicesTest, GoodsOfAPurchaseSurviveTheEndOfAPausedGame)
{
    const TemporaryFolder folder;
    PlayerRun run(folder.Path());
    run.Game.Step(0.02);
    run.Player().Goods("offer") = {{{ContainerItemType::Coins, 100}}, "shop", CurrencySourceType::Shop};
    run.Game.SetPaused(true);

    PlayerRun next(folder.Path());
    EXPECT_TRUE(next.Player().Goods("offer").IsStored());
}

TEST(PlayerServicesTest, OldDataAreUpToDateBeforeTheSceneReadsThem)
{
    const TemporaryFolder folder;
    {
        Preferences old(folder.Path() / "player.dat");
        old.SetInt("_ApplicationVersion", 40500000);
        old.SetInt("_UnlockedPackIden", 1);
        old.SetInt("_UnlockedLevelIden1", 4);
        old.Flush();
    }
    PlayerRun run(folder.Path());
    int level = 0;
    run.Game.Show(
        "Main",
        [&](Stage& stage)
        {
            InstallPlayerServices(stage.Services);
            level = run.Player().TotalLevelId;
        });
    run.Game.Step(0.02);
    EXPECT_EQ(level, 14);
}
