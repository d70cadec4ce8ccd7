#pragma once

#include "app/composition/Composition.h"
#include "base/files/TemporaryFolder.h"
#include "base/log/ExceptionLog.h"
#include "engine/app/App.h"
#include "engine/drawing/Screen.h"
#include "engine/resources/ResourceFolder.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/coins/CoinsCounterService.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/pools/EffectsPool.h"
#include "kit/widgets/pools/UIElementsPool.h"

#include <gtest/gtest.h>

// An empty screen with the pools and services that effects need.
class EffectsFixture : public testing::Test
{
protected:
    EffectsFixture()
    {
        ExceptionLog::Clear();
        Game.Services().Bind<PacksConfig>();
        Game.Services().Bind<AppAnalytics>();
        Game.Services().Bind<GlobalEventManager>();
        Game.Services().Bind<PlayerSettings>();
        Game.Show(
            "Test",
            [](Stage& stage)
            {
                InstallSounds(stage.Services);
                stage.Services.Bind<CoinsCounterService>().Eager();
                stage.Nodes.Root().AddNode("Screen");
                InstallEffects(stage.Services, stage.Nodes.Root());
            });
        Game.Step(0);
    }

    void TearDown() override { EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>()); }

    template <class T>
    T& Get()
    {
        return Game.CurrentStage()->Services.Get<T>();
    }
    Node& Root() { return *Game.CurrentStage()->Nodes.Root().FindNode("Screen"); }

    void Run(float seconds, float frame = 0.02f)
    {
        for (; seconds > 0; seconds -= frame)
            Game.Step(frame);
    }

    TemporaryFolder Folder;
    App Game{{.Clock = std::make_unique<ManualClock>(), .DataFolder = Folder.Path(), .Resources = ResourceFolder()}};
};
