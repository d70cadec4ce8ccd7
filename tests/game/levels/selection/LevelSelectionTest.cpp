#include "app/composition/Composition.h"
#include "base/text/Split.h"
#include "game/analytics/RecordedReports.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/levels/LevelInfoFactory.h"
#include "game/levels/MainLevelInfo.h"
#include "game/levels/selection/LevelPostProcessServices.h"
#include "game/levels/selection/LevelSelectServices.h"
#include "game/levels/selection/LuaDimensionProvider.h"
#include "kit/config/ConfigurationFixture.h"
#include "kit/player/state/SaveContainer.h"
#include "kit/time/MyDtTime.h"

#include <set>

namespace
{
// The packaged levels with the packaged scripts and a cloud that can replace them.
class LevelSelectionTest : public ConfigurationFixture
{
protected:
    void StartLevels()
    {
        Install();
        Services->Bind<SaveContainer>();
        Services->Bind<DailyLevelPlayerSettings>();
        InstallLevels(*Services);
        Services->Start();
        ConnectCloud();
        ExceptionLog::Clear();
    }

    void Push(const std::string& key, const std::string& text)
    {
        Cloud.Publish(key, text);
        Steps(5);
    }

    std::string Next() { return Get<MainLevelSelectService>().ResolveNextLevel(); }

    static constexpr auto MainScript = "select_main_level_lua_script";
};
}

TEST_F(LevelSelectionTest, MainLevelsComeInTheirOrderAndGoRoundAtTheEnd)
{
    StartLevels();
    auto& player = Get<PlayerSettings>();
    EXPECT_EQ(Next(), "en_base_res_1_1");
    player.TotalLevelId = 999;
    EXPECT_EQ(Next(), "en_base_res_1000_1");
    player.TotalLevelId = 1000;
    EXPECT_EQ(Get<LevelInfoFactory>().CreateMain(1000)->LevelId(), Next());
    EXPECT_EQ(Get<LevelInfoFactory>().CreateDepthSecrets(0)->LevelId(), "en_cross_res_1_1");

    player.LocaleName = "de";
    Get<GlobalEventManager>().OnLocaleChanged("de");
    EXPECT_EQ(Next(), "de_base_res_1_1");
    EXPECT_TRUE(ExceptionLog::Entries().empty());
}

// A year with days of the past, levels left unfinished, restarts, another language in between, and a new phone.
TEST_F(LevelSelectionTest, NoDailyLevelComesTwiceInAYear)
{
    StartLevels();
    auto& daily = Get<DailyLevelPlayerSettings>();
    const auto play = [&](int day)
    {
        daily.SelectedDate = DateTime(2026, 5, 1).AddDays(day);
        const auto level = Get<LevelInfoFactory>().CreateDaily();
        EXPECT_GE(level->Words.size(), 8u);
        return level->LevelId();
    };
    const auto speak = [this](const std::string& language)
    {
        Get<PlayerSettings>().LocaleName = language;
        Get<GlobalEventManager>().OnLocaleChanged(language);
    };
    std::set<std::string> played;
    for (int day = 0; day < 366; ++day)
    {
        const std::string id = play(day % 3 == 0 ? -day : day);
        EXPECT_TRUE(played.insert(id).second) << id << " again on day " << day;
        if (day == 0)
            EXPECT_EQ(id, "en_daily_1_1");
        if (day < 100 || day % 10 != 0)
            daily.PassedLevels += 1;
        // A restart forgets which level a day had, and a new phone has only what the account keeps.
        if (day % 7 == 0)
            daily.ResetCachedData();
        if (day == 90)
            Get<Preferences>().DeleteKey("_DailyLevelLasdIds_en");
        if (day == 200)
        {
            speak("de");
            EXPECT_EQ(play(day), "de_daily_1_1");
            speak("en");
        }
    }
    EXPECT_EQ(play(366), "en_daily_1_1");
    const std::vector<std::string> last = daily.GetLastDailyLevelIds();
    EXPECT_EQ(last.size(), 20u);
    EXPECT_EQ(
        DailyLevelPlayerSettings(Get<Preferences>()).GetLastDailyLevelIds(), std::vector(last.begin() + 1, last.end()));

    // Another player's game on this device goes its own way.
    daily.DeleteCalendars();
    daily.PassedLevels = 0;
    EXPECT_EQ(play(367), "en_daily_1_1");
    EXPECT_TRUE(ExceptionLog::Entries().empty());
}

// A broken script from a server costs one attempt; after that, the game uses its own one until the next start.
TEST_F(LevelSelectionTest, TheBuiltInScriptStepsIn)
{
    for (const char* broken :
         {"function getNextLevelId() return '' end", "function getNextLevelId() return coins.x end", "no script",
          "while true do end", "function getNextLevelId() local s = 'x' while true do s = s .. s end end"})
    {
        Cloud.Publish(MainScript, broken);
        StartLevels();
        EXPECT_EQ(Next(), "en_base_res_1_1") << broken;
        Push(MainScript, "function getNextLevelId() return 'other' end");
        EXPECT_EQ(Next(), "en_base_res_1_1") << broken;
    }
}

TEST_F(LevelSelectionTest, ANewScriptCountsFromTheNextLevelOn)
{
    StartLevels();
    EXPECT_EQ(Next(), "en_base_res_1_1");
    Push(
        MainScript, "local calls = 0 function getNextLevelId() calls = calls + 1 "
                    "return calls .. lang .. total_level_id .. coins_amount .. #last_used_words end");
    EXPECT_EQ(Next(), "1en000");
    Get<PlayerSettings>().CoinsCount = 7;
    EXPECT_EQ(Next(), "2en070");
    Push("post_process_main_level_lua_script", "");
    EXPECT_EQ(Next(), "3en070");
}

TEST_F(LevelSelectionTest, AScriptMayChangeTheWordsOfSomeLevels)
{
    Cloud.Publish(
        "lbs_config",
        R"({"version":"2.0.0","config":{"enabled":true,"start_level":2,"end_level":4,"level_word_count_min":2}})");
    Cloud.Publish(
        "post_process_main_level_lua_script", "function processWords() table.remove(words) return table.concat(words, "
                                              "';') end");
    StartLevels();
    auto& service = Get<MainLevelPostProcessService>();
    const std::string id = "en_base_res_3_1";
    const std::pair<int, std::string> cases[] = {
        {1, "art rat tar"}, {2, "art rat"}, {4, "art rat"}, {5, "art rat tar"}};
    for (const auto& [level, words] : cases)
    {
        Get<PlayerSettings>().TotalLevelId = level;
        bool isEnabled = false;
        EXPECT_EQ(Join(service.ProcessWords(id, {"art", "rat", "tar"}, isEnabled), " "), words) << level;
        EXPECT_EQ(isEnabled, words == "art rat");
        service.ProcessWords(id, {"art", "rat"}, isEnabled);
        EXPECT_FALSE(isEnabled);
    }
    service.OnLevelComplete("en", 3);
    EXPECT_FALSE(Get<RecordedReports>().FindEvent("lbs_disabled"));
    service.OnLevelComplete("en", 4);
    EXPECT_TRUE(Get<RecordedReports>().FindEvent("lbs_disabled"));
}

TEST(LuaLoggerTest, ShowsValuesInAReadableForm)
{
    EXPECT_EQ(LuaLogger::FormatValue(Json::Parse(R"({"a":[1,"b",null],"c":true})")), "{a: [1, b, null], c: true}");
}

TEST_F(LevelSelectionTest, ScriptsSeeTheValuesOfTheLastUpdate)
{
    struct Days : ILuaDimension
    {
        std::string GetName() const override { return "days"; }
        Json Get() const override { return Count; }
        int Count = 1;
    } days;
    LuaDimensionProvider<Days> context({&days});
    const LuaLogger logger;
    LuaScriptExecutor script("function f() return days end", context, logger, Time, 1);
    days.Count = 2;
    EXPECT_EQ(script.Execute("f"), "1");
    context.UpdateDimensions();
    EXPECT_EQ(script.Execute("f"), "2");
}

TEST_F(LevelSelectionTest, WordsOfAScriptThatCannotBePlayedAreNotTaken)
{
    Cloud.Publish(
        "lbs_config",
        R"({"version":"2.0.0","config":{"enabled":true,"start_level":0,"end_level":9,"level_word_count_min":0}})");
    Cloud.Publish("post_process_main_level_lua_script", "function processWords() return words[1] end");
    StartLevels();
    std::string endless = "abcdefg";
    for (std::string word = endless; std::ranges::next_permutation(word).found;)
        endless += ";" + word;
    const std::pair<std::string, bool> cases[] = {
        {"act;cat", true},  {"süß;süßes", true}, {"act;cat;CAT", false},    {"act;c t", false},
        {"act;c4t", false}, {"at", false},       {"act;fish;jumpy", false}, {std::string(4096, 'a'), false},
        {endless, false}};
    for (const auto& [answer, isTaken] : cases)
    {
        ExceptionLog::Clear();
        bool isEnabled = false;
        const auto words = Get<MainLevelPostProcessService>().ProcessWords("en_base_res_3_1", {answer}, isEnabled);
        EXPECT_EQ(isEnabled, isTaken) << answer;
        EXPECT_EQ(words, isTaken ? Split(answer, ";") : std::vector{answer});
        EXPECT_EQ(ExceptionLog::Entries().size(), isTaken ? 0u : 1u) << answer;
    }
}
