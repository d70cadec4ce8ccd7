#pragma once

#include "app/journeys/JourneyWorld.h"
#include "base/files/TemporaryFolder.h"
#include "base/log/ExceptionLog.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/screens/navigation/NavBarController.h"

#include <gtest/gtest.h>

// A player who comes back to the main menu.
class MainMenuFixture : public testing::Test
{
protected:
    MainMenuFixture()
    {
        ExceptionLog::Clear();
        const TemporaryFolder data;
        {
            Preferences saved(data.Path() / "player.dat");
            saved.SetInt("_ApplicationOpensCount", 1);
            saved.Flush();
        }
        World.Reset(Json::Parse(R"({"server":true})"));
        Player.Start({.Size = {1080, 1920}, .Data = data.Path()});
        while (!Player.Services().TryGet<NavBarController>())
            Player.RunFrame();
        Player.Run(1);
    }
    ~MainMenuFixture() override { EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>()); }

    template <class T>
    T& Get()
    {
        return Player.Services().Get<T>();
    }
    NavBarController& Bar() { return Get<NavBarController>(); }

    JourneyWorld World;
    JourneyPlayer Player{World};
};
