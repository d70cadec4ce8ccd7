#include "game/play/wheel/zones/CombineCharacterTracker.h"
#include "game/analytics/AppAnalytics.h"

#include "engine/frame/Clocks.h"
#include "game/analytics/RecordedReports.h"

#include <gtest/gtest.h>

TEST(CombineCharacterTrackerTest, MeasuresOneLevel)
{
    ManualClock machine;
    Clocks clocks(machine);
    AppAnalytics analytics;
    RecordedReports heard(analytics);
    CombineCharacterTracker tracker(analytics, clocks);
    const auto swipe = [&](CombineCharacterTapType tap, double seconds)
    {
        tracker.CacheAreaTap(tap);
        clocks.BeginFrame(seconds);
    };

    tracker.ResetData();
    tracker.CachePatternSize(5);
    tracker.CacheWords({"star", "art"});
    swipe(CombineCharacterTapType::Correct, 1);
    tracker.CacheCorrectWord(CorrectWordAnalyticsType::Correct);
    swipe(CombineCharacterTapType::MissClick, 2);
    swipe(CombineCharacterTapType::Correct, 3);
    tracker.CacheCorrectWord(CorrectWordAnalyticsType::Bonus);
    swipe(CombineCharacterTapType::Correct, 4);
    tracker.CacheWrongWord(WrongWordAnalyticsType::Wrong);
    tracker.CacheIncorrectLetterWord("sart");
    tracker.CacheIncorrectLetterWord("tsar");
    swipe(CombineCharacterTapType::DeadZone, 1);
    tracker.CacheWrongWord(WrongWordAnalyticsType::LowLetter);
    tracker.TrackData();

    EXPECT_EQ(
        heard.FindEvent("complete_level_input_info")->Parameters.Write(),
        R"({"pattern_size":5,"inpunt_area_tap":{"correct":3,"missclick_deadzone":1,"missclick_other":1},)"
        R"("swipe_letter_cancel":0,"correct_select_words":{"correct_word":1,"bonus_word":1},)"
        R"("wrong_select_words":{"low_letter_count":1,"wrong_word":1},)"
        R"("incorrect_letter_select":1,"correct_select_streak":2,"correct_choice_factor":"0.400",)"
        R"("select_word_timespent":"3.000","swipe_timespent":{"correct_swipe":"2.000","wrong_swipe":"4.000"}})");
    EXPECT_FLOAT_EQ(tracker.Data().CorrectChoiceFactor, 0.4f);
    EXPECT_FLOAT_EQ(tracker.Data().CorrectSwipeAverageTime, 2);
    // The time counts from the first press, wherever that was.
    EXPECT_FLOAT_EQ(tracker.Data().SelectWordAverageTime, 3);
    EXPECT_FLOAT_EQ(tracker.Data().WrongSwipeAverageTime, 4);
}
