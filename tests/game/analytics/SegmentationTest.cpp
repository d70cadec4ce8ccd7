#include "game/analytics/AnalyticsFixture.h"
#include "game/analytics/skill/SegmentationPlayerSettings.h"
#include "game/analytics/skill/SegmentationService.h"
#include "game/levels/LevelInfo.h"
#include "game/play/GameLevelController.h"
#include "kit/application/GlobalEventManager.h"

namespace
{
class SegmentationTest : public AnalyticsFixture
{
protected:
    SegmentationTest() { Start(); }

    void Finish(int firstLevelId, int lastLevelId, float seconds)
    {
        LevelInfo& level = *Get<GameLevelController>().Level();
        level.ExtraData().PlayTime = seconds;
        for (level.TotalLevelId = firstLevelId; level.TotalLevelId <= lastLevelId; ++level.TotalLevelId)
            Get<SegmentationService>().OnLevelFinished(level);
    }

    void ChangeLanguage(const std::string& locale) { Get<GlobalEventManager>().OnLocaleChanged(locale); }
    std::string Segment() { return EnumName(Get<SegmentationService>().Segment()); }
};
}

TEST_F(SegmentationTest, EachLanguageIsMeasuredOnce)
{
    const struct
    {
        const char* Locale;
        float First;
        float Second;
        const char* Segment;
    } cases[] = {{"en", 30, 50, "Fast"}, {"de", 30, 60, "Middle"}, {"ru", 89, 89, "Middle"}, {"fr", 100, 90, "Slow"}};
    for (const auto& player : cases)
    {
        ChangeLanguage(player.Locale);
        Finish(0, 8, player.First);
        // A level that is played again keeps its first time.
        Finish(8, 8, 1000);
        Finish(9, 12, player.Second);
        EXPECT_EQ(Segment(), "None");
        Finish(13, 13, player.Second);
        EXPECT_EQ(Segment(), player.Segment) << player.Locale;
    }
    ChangeLanguage("en");
    Finish(0, 14, 500);
    EXPECT_EQ(Segment(), "Fast");
    EXPECT_EQ(Reports().Count("skill_segment_assigned"), 4);
    EXPECT_EQ(
        Reports().FindEvent("skill_segment_assigned")->Parameters.Write(),
        R"({"ranges":{"avg_time_4_8":100,"avg_time_9_13":90},"skill_score":94,"segment":"Slow","level_id":13,"locale":"fr"})");
}

TEST_F(SegmentationTest, AGapEndsTheMeasurementWithoutASegment)
{
    Finish(4, 4, 12.5f);
    Finish(5, 5, 13.5f);
    EXPECT_EQ(Get<Preferences>().GetString("_SegmentationData_en"), R"({"_":[{"k":4,"v":12},{"k":5,"v":14}]})");
    Finish(7, 15, 30);
    EXPECT_EQ(Reports().Count("skill_segment_skip"), 1);
    EXPECT_EQ(Segment(), "None");
    EXPECT_TRUE(Get<SegmentationPlayerSettings>().GetIsFinished("en"));
}
