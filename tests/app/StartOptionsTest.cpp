#include "app/StartOptions.h"
#include "app/JoinedServer.h"
#include "base/errors/Errors.h"
#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"

#include <gtest/gtest.h>

TEST(StartOptionsTest, RefusesWhatItDoesNotUnderstand)
{
    const auto options = StartOptions::Parse({"--size", "1080x2520", "--language", "pt", "--fresh"});
    EXPECT_EQ(options.Size, (Vec2{1080, 2520}));
    EXPECT_EQ(options.Language, "pt");
    EXPECT_TRUE(options.IsFresh);

    const std::vector<std::string> wrong[] = {
        {"--size", "1080"}, {"--size", "1080x1920px"}, {"--size", "0x0"},  {"--language", "xx"}, {"--language"},
        {"--quick"},        {"--data", "--fresh"},     {"--size", "50x50"}};
    for (const auto& arguments : wrong)
        EXPECT_THROW(StartOptions::Parse(arguments), ArgumentError) << arguments.back();
}

TEST(StartOptionsTest, ASettingsFileIsCheckedBeforeTheStart)
{
    const TemporaryFolder folder;
    const std::string file = folder.Path() / "settings.json";
    const auto parse = [&](const char* text)
    {
        WriteWholeFile(file, text);
        return StartOptions::Parse({"--settings", file});
    };
    EXPECT_THROW(StartOptions::Parse({"--settings", file}), ArgumentError);
    for (const char* broken : {"{", "[1]", R"({"StoreLnk":"a"})", R"({"LocationTimeoutMs":"soon"})"})
        EXPECT_THROW(parse(broken), ArgumentError) << broken;
    EXPECT_EQ(parse(R"({"StoreLink":"a"})").Settings.At("StoreLink").AsText(), "a");
}

TEST(StartOptionsTest, TheGameStaysWithItsServerUntilItLeaves)
{
    const TemporaryFolder folder;
    const auto start = [&](std::vector<std::string> arguments)
    {
        const auto server = JoinedServer(StartOptions::Parse(arguments), folder.Path());
        return server ? server->ToText() : "none";
    };
    const std::string address = "https://cove.example.org:8470/#" + std::string(64, 'a');
    EXPECT_EQ(start({}), "none");
    EXPECT_EQ(start({"--server", address}), address);
    EXPECT_EQ(start({}), address);
    EXPECT_EQ(start({"--server", "none"}), "none");
    EXPECT_EQ(start({}), "none");

    start({"--server", address});
    WriteWholeFile(folder.Path() / "server.txt", "https:/");
    EXPECT_EQ(start({}), "none");
}
