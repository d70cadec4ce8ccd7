#include "app/composition/Composition.h"
#include "base/files/TemporaryFolder.h"
#include "engine/app/App.h"
#include "engine/resources/ResourceFolder.h"
#include "game/analytics/AppAnalytics.h"
#include "game/daily/WhirpoolCollectionRemoteConfig.h"
#include "game/progress/SessionPlayerSettings.h"
#include "game/store/purchases/PurchasesPlayerSettings.h"
#include "kit/player/coins/CoinsCounterService.h"
#include "kit/player/PlayerSettings.h"

#include <gtest/gtest.h>

namespace
{
// A start of the game with the player's data in a folder. It ends without notice, like a killed process.
struct PlayerRun
{
    explicit PlayerRun(const std::filesystem::path& folder)
        : Game({std::make_unique<ManualClock>(), folder, ResourceFolder()})
    {
        Game.Services().Bind<AppAnalytics>();
        Game.Services().Bind<WhirpoolCollectionRemoteConfig>();
        InstallPlayerData(Game.Services());
        Game.Services().Bind<PurchasesPlayerSettings>();
        Game.Show("Main", [](Stage& stage) { InstallPlayerServices(stage.Services); });
    }
    template <class T>
    T& Get()
    {
        return Game.Services().Get<T>();
    }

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
    EXPECT_EQ(run.Get<SessionPlayerSettings>().TodayStartSessionCount, 1);
}

TEST(PlayerServicesTest, GoodsOfAPurchaseSurviveTheEndOfAPausedGame)
{
    const TemporaryFolder folder;
    PlayerRun run(folder.Path());
    run.Game.Step(0.02);
    run.Get<PurchasesPlayerSettings>().Goods("offer") = {
        {{ContainerItemType::Coins, 100}}, "shop", CurrencySourceType::Shop};
    run.Game.SetPaused(true);

    PlayerRun next(folder.Path());
    EXPECT_TRUE(next.Get<PurchasesPlayerSettings>().Goods("offer").IsStored());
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
            level = run.Get<PlayerSettings>().TotalLevelId;
        });
    run.Game.Step(0.02);
    EXPECT_EQ(level, 14);
}
