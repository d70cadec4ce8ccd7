#include "bi/BiClientFixture.h"
#include "bi/words/IWordInstantTracker.h"
#include "bi/words/IWordSelectedTracker.h"
#include "bi/words/LevelTimeTracker.h"

namespace
{
class BiWordTrackersTest : public BiClientFixture
{
protected:
    using Mode = Bi::WordSelectedMode;

    BiWordTrackersTest()
    {
        Host = "";
        Restart();
    }

    void Restart()
    {
        Start();
        LevelTime.emplace(Saved, Clock, LifeCycle);
        Selected = Bi::WordSelectedTrackerBuilder::Create(*Settings, Io)
                       .SetExceptionFunc(ErrorRecorder())
                       .SetLogFunc(LogRecorder())
                       .SetLevelTimeTracker(*LevelTime)
                       .Build();
        Instant = Bi::WordInstantTrackerBuilder::Create(*Settings, Io)
                      .SetLevelTimeTracker(*LevelTime)
                      .SetBiAnalytics(*Client)
                      .Build();
        Accepted.clear();
    }

    // The words that are reported at the end of the level.
    std::string Complete()
    {
        Json data = Json::Object();
        Selected->ApplyCompleteEvent(data);
        return data.Find("words_selected") ? data.At("words_selected").Write() : "none";
    }

    static constexpr const char* SelectedFile = "BI/WordsSelectedStates/WordSelectedState";

    const Bi::WordSelectedLevelData Level{"main", 3, "L", "TAR", "L"};
    std::optional<Bi::LevelTimeTracker> LevelTime;
    std::unique_ptr<Bi::IWordSelectedTracker> Selected;
    std::unique_ptr<Bi::IWordInstantTracker> Instant;
};
}

TEST_F(BiWordTrackersTest, ALevelsClockRunsInTheForegroundOnly)
{
    Time.BeginFrame(100);
    LevelTime->OnLevelStart("L");
    Time.BeginFrame(30);
    Away(270);
    EXPECT_EQ(Saved.GetString("_LevelPlayTime_L"), "30");
    Time.BeginFrame(10.5);
    EXPECT_EQ(LevelTime->GetLevelTimeRounded("L"), 40);

    // The window is closed an hour after it has lost the focus.
    LifeCycle.NotifyFocus(false);
    Time.BeginFrame(3600);
    LifeCycle.NotifyPause(true);
    LifeCycle.NotifyQuit();
    Restart();
    LevelTime->OnLevelResume("L");
    Time.BeginFrame(2);
    LevelTime->OnLevelLeave("L");
    Time.BeginFrame(50);
    LevelTime->OnLevelLeave("L");
    EXPECT_EQ(LevelTime->GetLevelPlayTime("L"), 42.5f);

    LevelTime->OnLevelEnd("L");
    Away(1);
    EXPECT_FALSE(Saved.HasKey("_LevelPlayTime_L"));
}

TEST_F(BiWordTrackersTest, TheWordsOfALevelAreHandedOverOnce)
{
    Selected->OnLevelStart("L");
    Selected->WordWrong();
    Selected->WordWrong();
    Time.BeginFrame(12.5);
    Selected->OnWordFound("art");
    Selected->OnLevelPause();
    Selected->OnWordFound("ignored");
    EXPECT_EQ(Selected->OnWordFoundWithAddInfo("ignored"), nullptr);
    Selected->OnLevelLeave();
    EXPECT_EQ(
        FileText(SelectedFile),
        R"({"states_by_levels":{"L":{"mistakes_from_prev":0,"selected_words":[{"word_node":{"word_name":"art",)"
        R"("word_number":1,"mistakes_from_previous":2,"time_from_previous":12}}]}}})"
        "\n");

    Restart();
    Selected->OnLevelResume("L");
    Time.BeginFrame(8.1);
    Selected->OnWordFoundWithAddInfo("rat")->AddField("hint", true).Apply();
    EXPECT_EQ(
        Complete(),
        R"([{"word_name":"art","word_number":1,"mistakes_from_previous":2,"time_from_previous":12},)"
        R"({"word_name":"rat","word_number":2,"mistakes_from_previous":0,"time_from_previous":9,"hint":true}])");
    EXPECT_EQ(Complete(), "none");
    EXPECT_FALSE(Saved.HasKey("_LevelPlayTime_L"));

    Selected->OnLevelResume("L");
    Selected->OnWordFound("unknown level");
    EXPECT_EQ(Complete(), "none");
    Selected->OnLevelStart("");
    EXPECT_EQ(CountLogged("OnLevelStart: empty levelId"), 1);
}

TEST_F(BiWordTrackersTest, EverySubmittedWordIsSentAtOnce)
{
    Bi::WordSelectedLevelData level = Level;
    level.AddLevelParameter("extra", 1);
    level.AddLevelParameter("extra", 2);
    Selected->OnLevelStart("L");
    Instant->OnLevelStart(level);
    Time.BeginFrame(3.2);
    Instant->TrackWordSelect("tra", Mode::Wrong);
    Time.BeginFrame(4.7);
    Instant->TrackWordSelectWithAddInfo("art", Mode::Main)->AddField("hint", true).Apply();
    EXPECT_THROW(Instant->TrackWordSelect("none", Mode::None), RangeError);
    ASSERT_EQ(Accepted.size(), 2u);
    EXPECT_EQ(
        DataOf(Accepted[1]),
        R"({"chain":"main","chain_level_number":3,"level_id":"L","pattern":"TAR","extra":1,"time_from_previous":5,)"
        R"("word_name":"art","word_number":2,"word_dictionary":"main","hint":true})");

    Instant->OnLevelComplete();
    Instant->OnLevelResume(level);
    Instant->TrackWordSelect("late", Mode::Main);
    Instant->OnLevelStart({});
    Instant->TrackWordSelect("no level", Mode::Main);
    EXPECT_EQ(Accepted.size(), 2u);
}

TEST_F(BiWordTrackersTest, AfterACrashNoTimeIsNegative)
{
    Selected->OnLevelStart("L");
    Instant->OnLevelStart(Level);
    Time.BeginFrame(40);
    Selected->OnWordFound("art");
    Instant->TrackWordSelect("art", Mode::Main);

    Restart();
    Selected->OnLevelResume("L");
    Instant->OnLevelResume(Level);
    Time.BeginFrame(5);
    Selected->OnWordFound("rat");
    Instant->TrackWordSelect("rat", Mode::AlreadyFound);
    const Json sent = Json::Parse(DataOf(Accepted.back()));
    EXPECT_EQ(sent.At("time_from_previous").AsInt(), 0);
    EXPECT_EQ(sent.At("word_number").AsInt(), 2);
    EXPECT_EQ(Json::Parse(Complete()).At(1).At("time_from_previous").AsInt(), 0);
}

TEST_F(BiWordTrackersTest, ADeathAfterAnyStepOfASaveForgetsNoLevel)
{
    Selected->OnLevelStart("kept");
    Selected->OnWordFound("art");
    for (int steps = 0; steps < 12; ++steps)
    {
        Io.StepGate = [left = steps](std::string_view, const Bi::Path&) mutable { return left-- > 0; };
        Selected->OnLevelStart("other");
        FailSteps({});
        Restart();
        EXPECT_NE(FileText(SelectedFile).find("art"), std::string::npos) << steps;
    }
}

TEST_F(BiWordTrackersTest, ADamagedFileOrFolderIsLoggedOnceAndTheLevelIsTrackedAllTheSame)
{
    PutFile(SelectedFile, "{garbage");
    Restart();
    Selected->OnLevelStart("L");
    EXPECT_TRUE(FileText(SelectedFile).starts_with(R"({"states_by_levels":{"L")"));
    EXPECT_EQ(Errors.size(), 1u);

    std::filesystem::remove_all(PathOf("BI"));
    PutFile("BI", "");
    Restart();
    Errors.clear();
    Selected->OnLevelStart("L");
    for (const char* word : {"art", "rat", "tar"})
    {
        Time.BeginFrame(6);
        Selected->OnWordFound(word);
    }
    EXPECT_EQ(Json::Parse(Complete()).Items().size(), 3u);
    EXPECT_EQ(Errors, Texts());
}
