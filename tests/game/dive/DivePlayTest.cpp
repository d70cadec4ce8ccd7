#include "game/dive/DepthSecretsStartButtonView.h"
#include "game/dive/map/DepthSecretsLevelsScreenScrollController.h"
#include "game/dive/map/submarine/DepthSecretsMovementControllers.h"
#include "game/dive/progress/DepthSecretsServicesInitializer.h"
#include "game/screens/navigation/NavBarController.h"

#include "game/play/PlayFixture.h"

namespace
{
class DivePlayTest : public PlayFixture
{
protected:
    DivePlayTest() { Get<DepthSecretsServicesInitializer>().InitializeServices(); }

    template <class T>
    T& Find()
    {
        return *Levels().GetNode().GetScene().Root().FindInSubtree<T>();
    }
};
}

TEST_F(DivePlayTest, AWordThatWasFoundBeforeFlashesInAllItsCells)
{
    Get<GameRouterController>().SwitchView(
        RouterElementType::GameLevel, {&Levels(), &GameLevelController::StartDepthSecretsGame});
    Run(2);
    const WordsListController& board = Get<WordsListController>();
    const auto isDrawnByAnother = [](const auto& slot) { return !slot->IsContentEnabled(); };
    const auto row = std::ranges::find_if(
        board.Words(), [&](const auto& word) { return std::ranges::any_of(word->Characters(), isDrawnByAnother); });
    ASSERT_NE(row, board.Words().end());
    ASSERT_EQ(Select((*row)->GetWord()), SelectWordResult::Found);
    Run(1);

    ASSERT_EQ(Select((*row)->GetWord()), SelectWordResult::AlreadyFound);
    for (const auto& slot : (*row)->Characters())
        EXPECT_EQ(
            board.GetShownSlot(*slot).GetNode().FindInSubtree<Image>()->PictureName(), SlotPicture(LetterState::Repeat))
            << slot->Character();
}

TEST_F(DivePlayTest, ATipOfTheStartButtonIsConfirmedOnceByItsPress)
{
    auto& button = Find<DepthSecretsStartButtonView>();
    button.Unlock();
    int confirmed = 0;
    ASSERT_TRUE(button.ShowTutorial(Callback<bool>([&](bool) { ++confirmed; })));
    Run(0.5);
    EXPECT_FALSE(Get<GameRouterController>().IsBackAvailable());
    for (int press = 0; press < 2; ++press)
    {
        Find<DepthSecretsButtonController>().StartCrossword();
        Run(1);
    }
    EXPECT_EQ(confirmed, 1);
    EXPECT_TRUE(Get<GameRouterController>().IsBackAvailable());

    button.Disable();
    EXPECT_FALSE(button.ShowTutorial({}));
}

TEST_F(DivePlayTest, TheSubmarineCanBePutBackToTheStartOfItsPack)
{
    ASSERT_TRUE(Get<DepthSecretsCheatService>().TrySetLevelCheated(16));
    auto& scroll = Find<DepthSecretsLevelsScreenScrollController>();
    scroll.InitializeScrolling();
    Find<DepthSecretsLevelsScreenMovementController>().MoveToPrewiousDepthPointInstant();
    EXPECT_EQ(
        scroll.GetScreenAnchoredPosition(Find<DepthSecretsSubmarineMovementController>().SubmarinePosition()),
        scroll.GetScreenAnchoredPositionForElement(Get<DepthSecretsDepthPointsService>().GetById(1)));
}
