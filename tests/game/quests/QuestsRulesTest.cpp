#include "base/json/Records.h"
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

TEST_F(QuestsRulesTest, WhatCouldNotBeReachedOrPaidIsRefused)
{
    const auto check = [](const std::string& quest)
    { ReadChecked<QuestsConfig>(Json::Parse(R"({"additional_quests":{"max_count":1,"quests":[)" + quest + "]}}")); };
    EXPECT_NO_THROW(check(R"({"quest_id":"d05","fixed_reward":{"Coins":5}})"));
    EXPECT_NO_THROW(check(R"({"quest_id":"a06","quests_steps":{"steps":[5],"rewards":[1]}})"));
    for (const char* quest :
         {R"({"quest_id":"d01","start_value":0,"fixed_reward":{"Coins":5}})", R"({"quest_id":"a03"})",
          R"({"quest_id":"a04","quests_steps":{"steps":[5,0],"rewards":[1,1]}})",
          R"({"quest_id":"a05","quests_steps":{"steps":[5],"rewards":[-1]}})"})
        EXPECT_THROW(check(quest), FormatError) << quest;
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
