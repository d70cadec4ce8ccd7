#include "game/account/AccountPlayerSettings.h"
#include "game/account/FirestoreProvider.h"
#include "game/account/save/FirestoreSyncController.h"
#include "game/account/statistics/LevelPassedCounter.h"
#include "game/analytics/AppAnalytics.h"
#include "game/cove/MainMenuFixture.h"
#include "services/cloud/client/CloudAuth.h"

namespace
{
class AccountTest : public MainMenuFixture
{
protected:
    template <class T>
    T Finish(const Task<T>& task)
    {
        for (int i = 0; i < 2000 && !task.IsEnded(); ++i)
            Player.RunFrame();
        return static_cast<T>(task.Result());
    }
};
}

TEST_F(AccountTest, NoSaveFollowsADeletionThatHasWorked)
{
    auto& auth = Get<CloudAuth>();
    Finish(auth.SignIn(Finish(auth.OpenAccount("Ann", "sand and salt", true)).Token));
    auto& sync = Get<FirestoreSyncController>();
    const Task<bool> switching = sync.SetSavePlayerProgressStatus(true);
    EXPECT_FALSE(sync.SetSavePlayerProgressStatus(false).Result());
    EXPECT_TRUE(Finish(switching));
    const auto isSavedAgain = [&]
    {
        sync.SetNeedToSave();
        Player.Run(1);
        return World.Cloud().Core().ReadDocument("users/" + sync.UserId()).has_value();
    };

    World.Transport().LoseNext("delete", RequestLoss::Lost);
    EXPECT_THROW(Finish(sync.DeletePlayerProgress()), CloudError);
    EXPECT_TRUE(isSavedAgain());

    World.Transport().LoseNext("put", RequestLoss::Unanswered);
    sync.SetNeedToSave();
    Player.RunFrame();
    Finish(sync.DeletePlayerProgress());
    Player.Run(31);
    EXPECT_FALSE(isSavedAgain());
}

TEST_F(AccountTest, TheCounterOfALevelKeepsToOneShard)
{
    LevelPassedCounter counter(Get<FirestoreProvider>().FirestoreController(), Get<Random>(), Get<AppAnalytics>());
    EXPECT_EQ(Finish(counter.GetValue("en", 7)), 0);
    Finish(counter.Increment("en", 7));
    Finish(counter.Increment("en", 7));
    EXPECT_EQ(Finish(counter.GetValue("en", 7)), 3);
    EXPECT_THROW(Finish(counter.Set("en", 8, 1)), CloudError);
    World.Transport().IsUp = false;
    EXPECT_EQ(Finish(counter.GetValue("de", 7)), -1);
}
