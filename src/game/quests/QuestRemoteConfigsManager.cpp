#include "game/quests/QuestRemoteConfigsManager.h"

QuestRemoteConfigsManager::QuestRemoteConfigsManager(QuestsRemoteConfig& config) : _config(config)
{
    // Subscribes before QuestsController, which can only choose among the quests that are defined here.
    config.SubscribeAndApply(this, &QuestRemoteConfigsManager::UpdateQuestsConfigs);
}

std::vector<int> QuestRemoteConfigsManager::GetWeeklyQuestSteps() const
{
    const WeeklyQuestConfig& week = _config.GetConfigData().WeeklyQuestConfig;
    return week.IsOffered() ? std::vector{week.FirstRewardStep, week.LastRewardStep} : std::vector<int>();
}

void QuestRemoteConfigsManager::UpdateQuestsConfigs()
{
    const QuestsConfig& config = _config.GetConfigData();
    _configs.Clear();
    for (const auto& [slot, candidates] : config.DailyQuestsConfig)
        AddQuests(candidates);
    for (const SimpleQuestsConfig* group : {&config.InstallQuests, &config.AdditionalQuests, &config.SocialQuests})
        AddQuests(group->Quests);
    OnConfigsUpdated();
}

void QuestRemoteConfigsManager::AddQuests(const std::vector<BaseQuestConfig>& quests)
{
    for (const BaseQuestConfig& quest : quests)
        if (!_configs.Contains(quest.QuestId))
            _configs.Add(quest.QuestId, quest);
}
