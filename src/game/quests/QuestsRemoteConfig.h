#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/RewardChestConfig.h"
#include "kit/time/timers/TimerLimits.h"

// Goals that follow one another, each with its reward.
struct QuestStepConfig
{
    std::vector<int> Steps;
    ContainerItemType RewardType = ContainerItemType::Coins;
    std::vector<int> Rewards;

    void Fields(Archive& a)
    {
        a("steps", Steps);
        a("reward_type", RewardType);
        a("rewards", Rewards);
    }
};

struct BaseQuestConfig
{
    std::string QuestId;
    int StartValue = 0;
    int IncrementValue = 0;
    OrderedMap<ContainerItemType, int> Reward;
    QuestStepConfig QuestsSteps;

    void Check() const;

    void Fields(Archive& a)
    {
        a("quest_id", QuestId);
        a("start_value", StartValue);
        a("increment_value", IncrementValue);
        a("fixed_reward", Reward);
        a("quests_steps", QuestsSteps);
    }
};

struct SimpleQuestsConfig
{
    int MaxCount = 0;
    std::vector<BaseQuestConfig> Quests;

    void Fields(Archive& a)
    {
        a("max_count", MaxCount);
        a("quests", Quests);
    }
};

struct WeeklyQuestConfig
{
    int FirstRewardStep = 0;
    int LastRewardStep = 0;
    OrderedMap<GetBonusType, RewardChestConfig> RewardConfig;

    // The weekly chests are optional.
    bool IsOffered() const { return !RewardConfig.IsEmpty(); }
    void Check() const;

    void Fields(Archive& a)
    {
        a("first_reward_step", FirstRewardStep);
        a("last_reward_step", LastRewardStep);
        a("reward_config", RewardConfig);
    }
};

struct QuestsConfig
{
    int OpenTimerHours = 0;
    bool DailyQuestsCanComplete = false;
    OrderedMap<std::string, std::vector<BaseQuestConfig>> DailyQuestsConfig;
    ::WeeklyQuestConfig WeeklyQuestConfig;
    SimpleQuestsConfig InstallQuests;
    SimpleQuestsConfig AdditionalQuests;
    SimpleQuestsConfig SocialQuests;

    void Check() const
    {
        RefuseIf(OpenTimerHours < 0 || OpenTimerHours > MaxTimerHours, "\"quests_open_timer_hours\" is no time");
    }

    void Fields(Archive& a)
    {
        a("quests_open_timer_hours", OpenTimerHours);
        a("daily_quests_can_complete", DailyQuestsCanComplete);
        a("daily_quests", DailyQuestsConfig);
        a("weekly_quest", WeeklyQuestConfig);
        a("install_quests", InstallQuests);
        a("additional_quests", AdditionalQuests);
        a("social_quests", SocialQuests);
    }
};

class QuestsRemoteConfig : public JsonConfig<QuestsConfig>
{
public:
    QuestsRemoteConfig() : JsonConfig("quests") {}
};
