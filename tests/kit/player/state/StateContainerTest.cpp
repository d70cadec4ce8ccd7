#include "kit/player/state/StateContainer.h"

#include "base/log/ExceptionLog.h"

#include <gtest/gtest.h>

namespace
{
struct Playtimes
{
    static constexpr std::string_view Key = "playtimes";
    std::vector<int> Items = {1};
    void Fields(Archive& a) { a("Playtimes", Items); }
};
}

TEST(StateContainerTest, WritesAChangedRecordOnceAtTheEndOfTheFrame)
{
    Preferences preferences;
    SaveContainer saver;
    StateContainer<Playtimes> container(preferences, saver);

    EXPECT_EQ(container.Value().Items, std::vector{1});
    saver.LateTick();
    EXPECT_FALSE(container.HasValue());

    container.SetValue({{5}});
    container.SetValue({{5, 6}});
    EXPECT_FALSE(container.HasValue());
    saver.LateTick();
    EXPECT_EQ(preferences.GetString("playtimes"), R"({"Playtimes":[5,6]})");

    container.Value().Items.push_back(7);
    saver.LateTick();
    EXPECT_EQ(preferences.GetString("playtimes"), R"({"Playtimes":[5,6]})");

    preferences.SetString("playtimes", "{");
    StateContainer<Playtimes> broken(preferences, saver);
    EXPECT_EQ(broken.Value().Items, std::vector{1});
    EXPECT_EQ(ExceptionLog::Entries().size(), 1u);
    ExceptionLog::Clear();
}

TEST(StateContainerTest, OtherContainersHaveTheirOwnFormats)
{
    Preferences preferences;
    SaveContainer saver;
    StateSecureContainer<Playtimes> secure(preferences, saver);
    secure.SetValue({{5}});
    saver.LateTick();
    EXPECT_EQ(preferences.GetString("playtimes").find("Playtimes"), std::string::npos);
    EXPECT_EQ(StateSecureContainer<Playtimes>(preferences, saver).Value().Items, std::vector{5});

    preferences.SetString("playtimes", "e30=");
    EXPECT_EQ(StateSecureContainer<Playtimes>(preferences, saver).Value().Items, std::vector{1});
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>{"playtimes: Secure state 'playtimes' is corrupted"});
    ExceptionLog::Clear();

    preferences.SetInt("number", 2);
    EXPECT_FALSE(StateBoolContainer(preferences, saver, {"number"}).Value());
    StateIntContainer early(preferences, saver, {.Key = "number", .IsLazy = false});
    preferences.SetInt("number", 3);
    EXPECT_EQ(early.Value(), 2);
    EXPECT_EQ(StateIntContainer(preferences, saver, {"absent", true, [] { return 7; }}).Value(), 7);
}
