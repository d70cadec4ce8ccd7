#include "game/play/extras/BonusWordsController.h"

#include "base/text/Letters.h"
#include "game/levels/database/CommonLevelsDatabase.h"
#include "game/play/extras/BonusWordsDialogController.h"
#include "game/play/judging/FoundWordsPlayerSettings.h"
#include "game/play/PlayFixture.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/dialogs/DialogsManager.h"

namespace
{
constexpr int FirstLevelWithBottle = 3;

class BonusWordsControllerTest : public PlayFixture
{
protected:
    // Any word of the language that is not on the board, even if the wheel does not have its letters.
    std::string ExtraWord()
    {
        for (const std::string& word : Get<CommonLevelsDatabase>().GetAllWords())
            if (JudgeWord(*Levels().Level(), word).Result == SelectWordResult::ExtraWord)
                return word;
        return "";
    }
    BonusWordsController& Bottle() { return Get<BonusWordsController>(); }
};
}

TEST(BonusWordsGoalTest, GrowsWithThePrizes)
{
    BonusWordsConfig config{.WinAmountMin = 10, .WinAmountMax = 14, .Increase = 2, .Collect = 3};
    const auto goals = [&]
    {
        std::vector<int> result;
        for (int wins = 0; wins < 11; ++wins)
            result.push_back(GetBonusWordsGoal(config, wins));
        return result;
    };
    EXPECT_EQ(goals(), (std::vector{10, 10, 10, 12, 12, 12, 14, 14, 14, 14, 14}));
    config.FirstStep = 2;
    EXPECT_EQ(goals(), (std::vector{3, 3, 12, 12, 12, 14, 14, 14, 14, 14, 14}));
}

TEST_F(BonusWordsControllerTest, ExtraWordsFillTheBottle)
{
    OpenLevel();
    EXPECT_EQ(Select(ExtraWord()), SelectWordResult::ExtraWord);
    EXPECT_EQ(Bottle().CurrentProgress(), 0);

    Player().TotalLevelId = FirstLevelWithBottle;
    Run(0.1);
    Restart();
    std::vector<std::string> repeated;
    Bottle().OnRepeat.Add([&](const std::string& word) { repeated.push_back(word); });
    const std::string word = ExtraWord();
    EXPECT_EQ(Select(ToUpper(word)), SelectWordResult::ExtraWord);
    EXPECT_EQ(Select(ToUpper(word)), SelectWordResult::AlreadyFound);
    EXPECT_EQ(Select(Words().front()), SelectWordResult::Found);
    EXPECT_EQ(Select(Words().front()), SelectWordResult::AlreadyFound);
    EXPECT_EQ(repeated, std::vector{word});
    EXPECT_EQ(Bottle().CurrentProgress(), 1);

    Get<FoundWordsPlayerSettings>().CurrentBonusWordsProgreess = Bottle().MaxProgress();
    Select(ExtraWord());
    EXPECT_EQ(Bottle().CurrentProgress(), Bottle().MaxProgress());
    Bottle().OnPrizeReceived();
    EXPECT_EQ(Bottle().CurrentProgress(), 0);
    EXPECT_EQ(Get<FoundWordsPlayerSettings>().CountOfBonusWordsWins, 1);
    Player().LocaleName = "de";
    EXPECT_EQ(Get<FoundWordsPlayerSettings>().CountOfBonusWordsWins, 0);
}

// Behind a dialog nobody would see the tutorial, but it would block the back key.
TEST_F(BonusWordsControllerTest, TheTutorialComesOnlyWhenItCanBeSeen)
{
    Player().TotalLevelId = FirstLevelWithBottle;
    OpenLevel();
    for (const bool isCovered : {true, false})
    {
        Select(ExtraWord());
        if (isCovered)
            Get<DialogsManager>().ShowDialog<BonusWordsDialogController>();
        Run(3);
        EXPECT_EQ(Get<TutorialsController>().HasAnyActiveTutorial(), !isCovered);
        Get<GameRouterController>().OnBackPressed();
        Run(1);
        EXPECT_FALSE(Get<DialogsManager>().IsExistDialogs());
    }
}
