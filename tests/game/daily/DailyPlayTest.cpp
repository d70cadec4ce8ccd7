#include "game/daily/collections/CollectionsController.h"
#include "game/daily/collections/MontItemContainerView.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "game/daily/DailyLevelController.h"
#include "game/daily/level/DailyLevelFinalScreenController.h"
#include "kit/time/MyDtTime.h"
#include "kit/widgets/pools/UIElementsPool.h"

#include "game/play/PlayFixture.h"

using DailyPlayTest = PlayFixture;

TEST_F(DailyPlayTest, FindsOfADroppedCollectionDoNotCount)
{
    auto& collections = Get<CollectionsController>();
    auto& settings = Get<CollectionsPlayerSettings>();
    settings.AddCompleteItem("dropped");
    collections.CheatsSetOpenCollectionsItems(collections.AllItemsCount() - 1);
    EXPECT_FALSE(collections.IsAllCollectionsCollected());
    const std::string lastButOne = settings.StoreCollectionsState();

    EXPECT_EQ(collections.TryCompleteNextMonthItem(), "pearl");
    EXPECT_TRUE(collections.IsAllCollectionsCollected());
    EXPECT_EQ(collections.TryCompleteNextMonthItem(), std::nullopt);

    settings.RestoreCollectionsState(lastButOne);
    EXPECT_TRUE(settings.IsComplete("dropped"));
    EXPECT_FALSE(settings.IsComplete("pearl"));
}

TEST_F(DailyPlayTest, TheRowOfAMonthShowsNoMoreFindsThanItHasChests)
{
    Scene& scene = Levels().GetNode().GetScene();
    auto& row = scene.Create<MontItemContainerView>(scene.Root(), Place::Center({600, 160}));
    const auto shown = [&](const std::vector<std::string>& finds)
    {
        row.SetupView(finds);
        Run(0.1);
        return std::ranges::count_if(
            row.GetNode().FindAllBelow<Image>(), [](const Image* image) { return image->GetNode().IsActive(); });
    };
    EXPECT_EQ(shown({"scallop", "whelk", "oyster", "anchor", "lifebuoy"}), 4);
    EXPECT_EQ(shown({"scallop"}), 1);
}

TEST_F(DailyPlayTest, CoinsAndABonusRiseFromTheRingAndReturnToTheirPool)
{
    Get<DailyLevelController>().InitializeLevel(
        Get<MyDtTime>().Now().Date(), DailyLevelOpenState::Free, RuvuvovodOpenPlace::MainMenu);
    Run(2);
    auto& screen = *Levels().GetNode().GetScene().Root().FindBelow<DailyLevelFinalScreenController>();
    screen.PlayLevelCompleteAnimation(3, "", {});
    Run(5);
    const size_t inUse = Get<UIElementsPool>().FindInUse().size();

    int completed = 0;
    const Callback<> count([&] { ++completed; });
    screen.GetCollectCoinsAnimation(30).OnComplete(count);
    screen.GetBonusViewAnimation(30, 1, count);
    Run(0.1);
    EXPECT_GT(Get<UIElementsPool>().FindInUse().size(), inUse + 10);
    Run(4);
    EXPECT_EQ(completed, 2);
    EXPECT_EQ(Get<UIElementsPool>().FindInUse().size(), inUse);
}
