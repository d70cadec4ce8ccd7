#include "base/json/Records.h"
#include "engine/resources/TextResources.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/quests/QuestsRemoteConfig.h"
#include "kit/config/ConfigurationFixture.h"

namespace
{
class QuestsRulesTest : public ConfigurationFixture
{
protected:
    QuestsRulesTest() { Install(); }
};
}

TEST_F(QuestsRulesTest, TheGateDropsWhatCouldNotBeReachedOrPaid)
{
    auto packaged =
        ReadRecord<QuestsConfig>(*Json::Parse(Get<TextResources>().LoadText("Configs/quests")).Find("config"));
    EXPECT_TRUE(DropUnusableQuests(packaged).empty());

    auto config = ReadRecord<QuestsConfig>(std::string_view(R"({
        "daily_quests":{"play":[{"quest_id":"d01","start_value":0,"fixed_reward":{"Coins":5}},
                                {"quest_id":"d05","fixed_reward":{"Coins":5}}]},
        "weekly_quest":{"first_reward_step":5,"last_reward_step":8},
        "additional_quests":{"max_count":3,"quests":[{"quest_id":"a03"},
            {"quest_id":"a04","quests_steps":{"steps":[5,0],"rewards":[1,1]}},
            {"quest_id":"a05","quests_steps":{"steps":[5],"rewards":[-1]}},
            {"quest_id":"a06","quests_steps":{"steps":[5],"rewards":[1]}}]}})"));
    EXPECT_EQ(DropUnusableQuests(config), (std::vector<std::string>{"d01", "a03", "a04", "a05", "weekly_quest"}));
    EXPECT_EQ(config.DailyQuestsConfig.At("play").size() + config.AdditionalQuests.Quests.size(), 2u);
}

TEST_F(QuestsRulesTest, ACopyBringsItsStepsAndNothingCompleteComesBack)
{
    auto& quests = Get<QuestsPlayerSettings>();
    quests.SetCurrentStep("a03", 2);
    quests.SetProgress("a03", 17);
    quests.SetState("a05", QuestStateType::GetReward);
    quests.SetProgress("a06", 4);
    quests.SetQuestComplete("i01", true);
    quests.SetQuestComplete("d01", true);
    const std::string copy = quests.StoreQuestsState();

    for (const char* id : {"a03", "a06"})
        quests.SetProgress(id, 1);
    quests.SetCurrentStep("a03", 0);
    quests.SetState("a05", QuestStateType::InProgress);
    quests.CompleteQuests = std::vector<std::string>{"a01"};
    quests.SetState("a01", QuestStateType::Complete);
    quests.RestoreQuestsState(copy);

    EXPECT_EQ(quests.GetCurrentStep("a03"), 2);
    EXPECT_EQ(quests.GetProgress("a03"), 17);
    EXPECT_EQ(quests.GetState("a05"), QuestStateType::GetReward);
    EXPECT_EQ(quests.GetProgress("a06"), 1);
    EXPECT_EQ(quests.GetState("a01"), QuestStateType::Complete);
    EXPECT_EQ(quests.CompleteQuests.Get(), (std::vector<std::string>{"a01", "i01"}));
}
