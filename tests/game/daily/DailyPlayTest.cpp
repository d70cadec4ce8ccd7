#include "game/daily/collections/CollectionsController.h"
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

    EXPECT_EQ(collections.TryCompleteNextMonthItem(), "pearl");
    EXPECT_TRUE(collections.IsAllCollectionsCollected());
    EXPECT_EQ(collections.TryCompleteNextMonthItem(), std::nullopt);
}

TEST_F(DailyPlayTest, CoinsAndABonusRiseFromTheRingAndReturnToTheirPool)
{
    Get<DailyLevelController>().InitializeLevel(
        Get<MyDtTime>().Now().Date(), DailyLevelOpenState::Free, RuvuvovodOpenPlace::MainMenu);
    Run(2);
    auto& screen = *Levels().GetNode().GetScene().Root().FindInSubtree<DailyLevelFinalScreenController>();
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
