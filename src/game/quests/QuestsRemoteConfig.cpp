#include "game/quests/QuestsRemoteConfig.h"

#include "base/log/Dbg.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"

#include <algorithm>

namespace
{
bool IsGoodReward(ContainerItemType type, int amount)
{
    return InventoryItemsSpriteConfig::HasSprite(type) && amount >= 0;
}

bool IsUsableQuest(const BaseQuestConfig& quest)
{
    if (!quest.Reward.IsEmpty())
        return std::ranges::all_of(quest.Reward, [](auto& goods) { return IsGoodReward(goods.first, goods.second); }) &&
               (!IsCountingQuest(quest.QuestId) || (quest.StartValue >= 1 && quest.IncrementValue >= 0));
    const QuestStepConfig& steps = quest.QuestsSteps;
    return !steps.Steps.empty() &&
           std::ranges::all_of(steps.Rewards, [&](int amount) { return IsGoodReward(steps.RewardType, amount); }) &&
           (!IsCountingQuest(quest.QuestId) || std::ranges::min(steps.Steps) >= 1);
}
}

bool IsCountingQuest(std::string_view questId)
{
    constexpr std::string_view counting[] = {"d01", "d02", "d03", "d04", "d06", "a03", "a04", "a05", "a06"};
    return std::ranges::count(counting, questId) > 0;
}

bool WeeklyQuestConfig::IsUsable() const
{
    return FirstRewardStep >= 1 && LastRewardStep >= 1 && RewardConfig.Contains(GetBonusType::RewardedVideo) &&
           RewardConfig.Contains(GetBonusType::InApp);
}

std::vector<std::string> DropUnusableQuests(QuestsConfig& config)
{
    std::vector<std::string> dropped;
    const auto drop = [&](std::vector<BaseQuestConfig>& quests)
    {
        for (const BaseQuestConfig& quest : quests)
            if (!IsUsableQuest(quest))
                dropped.push_back(quest.QuestId);
        std::erase_if(quests, std::not_fn(IsUsableQuest));
    };
    for (auto& [slot, candidates] : config.DailyQuestsConfig)
        drop(candidates);
    for (SimpleQuestsConfig* group : {&config.InstallQuests, &config.AdditionalQuests, &config.SocialQuests})
        drop(group->Quests);
    if (!config.WeeklyQuestConfig.IsUsable())
    {
        config.WeeklyQuestConfig = {};
        dropped.push_back("weekly_quest");
    }
    return dropped;
}

QuestsConfig QuestsRemoteConfig::GetConfigObject(const Json& document) const
{
    auto config = ReadRecord<QuestsConfig>(document);
    for (const std::string& id : DropUnusableQuests(config))
        Dbg::LogWarning("[Quests] \"" + id + "\" lacks a target or a reward, and is not offered.");
    return config;
}
