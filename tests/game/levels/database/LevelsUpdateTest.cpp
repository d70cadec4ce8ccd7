#include "game/levels/database/LevelsUpdateServices.h"

#include "base/files/WholeFile.h"
#include "kit/config/ConfigurationFixture.h"
#include "ZipBuilder.h"

namespace
{
using ZipEntries = std::vector<std::pair<std::string, std::string>>;

const ZipEntries NewLevels{
    {"Common/en/", ""},
    {"Common/en/meta.json",
     R"({"ver":7,"data":[{"id":"en_base_res_1_1","nm":1,"wc":99},{"id":"en_new","nm":2000,"wc":1}]})"},
    {"Common/en/words_list.json", R"({"ver":7,"data":["zyzzyva"]})"},
    {"Common/en/en_new.json", R"({"ver":7,"data":[{"w":"zyzzyva"}]})"}};

class LevelsUpdateTest : public ConfigurationFixture
{
protected:
    void Start()
    {
        Install();
        Services->Bind<CommonLevelsDatabase>();
        Services->Bind<CommonLevelsDatabaseUpdateService>().Eager();
        Services->Start();
        Get<CommonLevelsDatabase>().Setup();
        ConnectCloud();
    }

    void Serve(const std::string& address, const ZipEntries& entries)
    {
        const auto path = Folder.Path() / "served.zip";
        BuildZip(path, entries);
        const std::string body = *ReadWholeFile(path);
        Web.Handle(address, [body](const HttpRequest&) { return ScriptedHttpClient::Ok(body); });
    }

    // Publishes a configuration that names these packages.
    void Offer(const std::string& packages)
    {
        const std::string version = std::to_string(++_version);
        Cloud.Publish("levels_update_common_config", R"({"version":")" + version + R"(","config":)" + packages + "}");
        Steps(20);
    }

    std::string LastUrlId() { return Get<LevelsPlayerSettings>().LastCommonLevelsDatabaseUrlId; }
    int WordsCount(const std::string& id) { return Get<CommonLevelsDatabase>().GetMetadata(id).WordsCount; }

private:
    int _version = 1;
};
}

TEST_F(LevelsUpdateTest, AddsAndReplacesLevels)
{
    Serve("https://levels/3", NewLevels);
    Start();
    const size_t count = Get<CommonLevelsDatabase>().GetMetadataAll().Count();
    Offer(R"({"2001-01-01":"https://levels/1","2099-03-01":"https://levels/3","2099-02-01":"https://levels/2"})");
    EXPECT_EQ(LastUrlId(), "2099-03-01");
    EXPECT_EQ(Web.RequestedUrls(), std::vector<std::string>{"https://levels/3"});

    for (int start = 0; start < 2; ++start)
    {
        auto& levels = Get<CommonLevelsDatabase>();
        EXPECT_EQ(levels.GetMetadataAll().Count(), count + 1);
        EXPECT_EQ(WordsCount("en_base_res_1_1"), 99);
        EXPECT_EQ(levels.GetLevel("en_new").at(0).Word, "zyzzyva");
        EXPECT_TRUE(levels.HasWord("zyzzyva"));
        EXPECT_EQ(levels.GetMetadataVersion(), start == 0 ? "en_ver_1" : "en_ver_7");
        Start();
    }
}

TEST_F(LevelsUpdateTest, ABadPackageChangesNothingAndComesAgain)
{
    Start();
    const std::string before = LastUrlId();
    const int count = WordsCount("en_base_res_1_1");
    const auto offer = [&] { Offer(R"({"2099-01-01":"https://levels/1","2099-02-01":"https://levels/2"})"); };

    Web.Handle("https://levels/1", [](const HttpRequest&) { return ScriptedHttpClient::Ok("no archive"); });
    Serve("https://levels/2", NewLevels);
    offer();
    Web.Handle("https://levels/1", [](const HttpRequest&) { return ScriptedHttpClient::Status(500); });
    offer();
    for (const char* name : {"../../x.json", "/tmp/x.json", "C:/x.json", "Common\\x.json"})
    {
        Serve("https://levels/1", {{"Common/en/good.json", "{}"}, {name, "{}"}});
        offer();
    }
    for (const char* name : {"Common/en/meta.json", "Common/en/words_list.json"})
    {
        Serve("https://levels/1", {{name, R"({"ver":9})"}});
        offer();
    }
    EXPECT_EQ(LastUrlId(), before);
    EXPECT_EQ(WordsCount("en_base_res_1_1"), count);
    EXPECT_FALSE(PlayerFiles.Exists("Levels4/Common/en/good.json"));
    EXPECT_FALSE(PlayerFiles.Exists("x.json"));

    Serve("https://levels/1", {{"Common/en/good.json", "{}"}});
    offer();
    EXPECT_EQ(LastUrlId(), "2099-02-01");
}

TEST_F(LevelsUpdateTest, WhatABrokenDocumentHasLostComesAgain)
{
    const auto german = [](const std::string& id)
    { return ZipEntries{{"Common/de/meta.json", R"({"ver":7,"data":[{"id":")" + id + R"("}]})"}}; };
    Serve("https://levels/1", german("first"));
    Serve("https://levels/2", german("second"));
    Start();
    Offer(R"({"2099-01-01":"https://levels/1"})");
    EXPECT_EQ(LastUrlId(), "2099-01-01");

    // Nobody plays in German, so the damage is only noticed with the next package.
    Start();
    PlayerFiles.Write("Levels4/Common/de/meta.json", "{");
    for (int i = 0; i < 2; ++i)
        Offer(R"({"2099-01-01":"https://levels/1","2099-02-01":"https://levels/2"})");
    EXPECT_EQ(LastUrlId(), "2099-02-01");
    const auto& levels = Get<CommonLevelsDatabase>().GetByLocale("de").GetMetadataAll();
    EXPECT_TRUE(levels.Contains("first"));
    EXPECT_TRUE(levels.Contains("second"));
}
