#include "engine/journeys/Journey.h"

#include "engine/controls/Button.h"
#include "engine/drawing/text/Label.h"
#include "engine/frame/Wait.h"

#include <fstream>
#include <gtest/gtest.h>

namespace
{
// A game with a button that counts how often it was tapped, and a curtain that can cover it.
class TapCounter : public Component
{
public:
    void OnCreate() override
    {
        Find<Button>()->OnClick.Add(this, &TapCounter::Count);
        Show();
    }

private:
    void Count()
    {
        _saved->SetInt("taps", _saved->GetInt("taps") + 1);
        Show();
    }
    void Show() { Find<Label>()->SetText(std::to_string(_saved->GetInt("taps"))); }

    Service<Preferences> _saved;
};

class TinyWorld : public IJourneyWorld
{
public:
    void Reset(const Json&) override {}
    void StartGame(App& app) override
    {
        app.Show(
            "Tiny",
            [](Stage& stage)
            {
                Node& button = stage.Nodes.Root().AddNode("Button", Place::Center({200, 200}));
                button.Add<Button>();
                button.Add<Label>();
                button.Add<TapCounter>();
                stage.Nodes.Root().AddNode("Curtain").Add<TouchArea>();
                stage.Nodes.Root().FindNode("Curtain")->SetActive(false);
            });
    }
    void AddJourneyFunctions(JourneyFunctions& functions) override
    {
        functions.Add(
            "curtain",
            [](App& app, bool isDown) { app.CurrentStage()->Nodes.Root().FindNode("Curtain")->SetActive(isDown); });
        functions.Add("lock", [](App& app, InputController& input) { input.Lock(app); });
    }
};

std::vector<std::string> Play(const std::string& script)
{
    const TemporaryFolder folder;
    std::ofstream(folder.Path() / "test.lua") << script;
    std::ofstream(folder.Path() / "helper.lua") << "function expect(a, b) check(a == b, a .. ' is not ' .. b) end";
    TinyWorld world;
    return Journey(world, folder.Path() / "test.lua", folder.Path()).Play();
}

using Failures = std::vector<std::string>;
}

TEST(JourneyTest, StoredDataOutliveTheProcess)
{
    EXPECT_EQ(
        Play(R"(
        require "helper"
        start{date = "2026-03-01", size = "540x960"}
        tap "Button"
        tap "Button"
        expect(text "Button", "2")
        kill()
        save("taps", saved "taps" + 5)
        restart()
        expect(text "Button", "7")
        runUntil(function() return visible "Button" end, 1)
    )"),
        Failures());
}

TEST(JourneyTest, EachFailureNamesItsPlaceAndReason)
{
    EXPECT_EQ(
        Play(R"(require "helper"
start()
expect(text "Button", "1")
curtain(true)
tap "Button")"),
        (Failures{"helper.lua:1 (from test.lua:3): 0 is not 1", "test.lua:5: Button is covered by Curtain"}));
    EXPECT_EQ(
        Play("start()\nrunUntil(function() return false end, 1)"),
        Failures{"test.lua:2: this has not happened within 1 seconds"});
    EXPECT_EQ(Play("tap 'Button'"), Failures{"test.lua:1: the game does not run; use start or restart"});
}

TEST(JourneyTest, WhatStaysBehindIsAFailure)
{
    const Failures failures = Play("start()\nlock()");
    ASSERT_EQ(failures.size(), 1u);
    EXPECT_TRUE(failures[0].starts_with("test.lua: at the end input is still locked by App")) << failures[0];
}
