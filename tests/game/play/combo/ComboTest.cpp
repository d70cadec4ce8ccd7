#include "engine/tweens/Tweens.h"
#include "game/levels/LevelEvents.h"
#include "game/play/combo/ComboController.h"
#include "game/play/combo/ComboNotificationView.h"
#include "game/play/PlayFixture.h"
#include "game/progress/PlayerProgressSettings.h"

namespace
{
class ComboTest : public PlayFixture
{
protected:
    // Opens a level with at least eight words.
    void SetUp() override
    {
        for (Player().TotalLevelId = 200;; Player().TotalLevelId = Player().TotalLevelId + 1)
        {
            OpenLevel();
            if (Words().size() >= 8)
                return;
            Levels().OnBack();
            Run(1);
        }
    }

    int Points() { return Levels().Level()->State.RatingCollected; }
};
}

TEST_F(ComboTest, EachWordInARowBringsMoreUpToFive)
{
    const int expected[] = {1, 3, 6, 10, 15, 20, 25};
    const std::vector<std::string> words = Words();
    for (int i = 0; i < 7; ++i)
    {
        Select(words[size_t(i)]);
        EXPECT_EQ(Points(), expected[i]);
    }
}

TEST_F(ComboTest, OnlyAWrongWordEndsTheRow)
{
    const std::vector<std::string> words = Words();
    Select(words[0]);
    Select(words[1]);
    Select(words[0]);
    Select(words[0].substr(0, 1));
    Select(words[2]);
    EXPECT_EQ(Points(), 1 + 2 + 3);
    Select("qq");
    Select(words[3]);
    EXPECT_EQ(Points(), 1 + 2 + 3 + 1);

    // The points are saved with the level, but the number of words found in a row is not.
    Select(words[4]);
    Restart();
    EXPECT_EQ(Points(), 9);
    Select(words[5]);
    EXPECT_EQ(Points(), 10);
}

TEST_F(ComboTest, TheLevelEndsOnceAndAfterThePraise)
{
    int completed = 0;
    Get<LevelEvents>().OnFinalScreenShown.Add([&] { ++completed; });
    for (const std::string& word : std::vector(Words()))
        Select(word);
    Run(0.5);
    auto& praise = *Game->CurrentStage()->Nodes.Root().FindInSubtree<ComboNotificationView>();
    EXPECT_TRUE(Tweens::IsAnyPlaying(&praise));
    EXPECT_TRUE(praise.IsEnabled());

    // Ending the praise early does not hold up the game.
    Tweens::Kill(&praise);
    Run(0.8);
    EXPECT_FALSE(praise.IsEnabled());
    Run(8);
    EXPECT_EQ(completed, 1);
}

TEST(ComboMessageTest, PraisesTheConfiguredSteps)
{
    Random random(1);
    const std::vector<int> steps{2, 3, 5, 7};
    EXPECT_EQ(ComboController::ComboMessageKey(1, steps, random), "");
    EXPECT_EQ(ComboController::ComboMessageKey(2, steps, random), "Combo.Message01");
    EXPECT_EQ(ComboController::ComboMessageKey(4, steps, random), "");
    EXPECT_EQ(ComboController::ComboMessageKey(5, steps, random), "Combo.Message04");
    EXPECT_EQ(ComboController::ComboMessageKey(7, steps, random).substr(0, 14), "Combo.Message0");
}
