#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/dive/progress/DepthSecretsRewardService.h"
#include "kit/application/GlobalEventManager.h"

#include "game/cove/MainMenuFixture.h"

using DiveSnapshotTest = MainMenuFixture;

TEST_F(DiveSnapshotTest, ARestoreTakesOnlyFurtherProgressAndDeletesTheOldBoard)
{
    auto& settings = Get<DepthSecretsPlayerSettings>();
    settings.CurrentLevelId.In("de") = 8;
    settings.BoardState.In("de") = "kept";
    settings.BoardState = "old";
    settings.IsLevelOpened = true;

    DepthSecretsStateSnapshot snapshot = settings.GetSnapshot();
    snapshot.Energy = 2;
    snapshot.State.At("de").LevelId = 7;
    snapshot.State.At("en") = {12, {1, false, int(DepthSecretsElementType::DepthPoint)}};
    settings.SetSnapshot(ReadRecord<DepthSecretsStateSnapshot>(WriteRecord(snapshot)));
    Get<GlobalEventManager>().OnPlayerSettingsRestored(false);

    EXPECT_EQ(settings.GetSnapshot().Energy, 2);
    EXPECT_EQ(settings.CurrentLevelId.In("de").Get(), 8);
    EXPECT_EQ(settings.BoardState.In("de").Get(), "kept");
    EXPECT_EQ(settings.BoardState.Get(), "");
    EXPECT_FALSE(Get<DepthSecretsLevelsService>().IsCurrentLevelReopened());
    EXPECT_TRUE(Get<DepthSecretsRewardService>().CanBeAccepted());

    const std::string state = settings.StoreState();
    Get<DepthSecretsRewardService>().CommitCurrentReward("test");
    EXPECT_FALSE(Get<DepthSecretsRewardService>().CanBeAccepted());
    settings.RestoreState(state);
    EXPECT_EQ(settings.StoreState(), state);

    // Another device has already collected the reward that waits here.
    snapshot.State.At("en").ProgressModel = {12, false, int(DepthSecretsElementType::Level)};
    settings.SetSnapshot(snapshot);
    Get<GlobalEventManager>().OnPlayerSettingsRestored(false);
    EXPECT_FALSE(Get<DepthSecretsRewardService>().CanBeAccepted());
}

TEST(DiveRecordsTest, KindsAreSavedByTheirNames)
{
    EXPECT_EQ(
        WriteRecord(DepthSecretsProgressModel{4, false, DepthSecretsElementType::Level}),
        R"({"Id":4,"IsLast":false,"ElementType":"Level"})");
    EXPECT_EQ(
        WriteRecord(DepthSecretsRewardModel{{{DepthSecretsRewardType::Hint_2, 3}}}),
        R"({"reward":[{"type":"Hint_2","count":3}]})");
}

TEST(DiveRecordsTest, NothingAndAChestNeedNoAmount)
{
    EXPECT_NO_THROW(ReadChecked<DepthSecretsRewardSlot>(Json::Parse(R"({"slot":{"Nothing":[],"Chest":[]}})")));
    EXPECT_ANY_THROW(ReadChecked<DepthSecretsRewardSlot>(Json::Parse(R"({"slot":{"Nothing":[],"Coins":[]}})")));
}
