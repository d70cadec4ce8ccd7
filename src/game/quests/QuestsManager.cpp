#include "game/quests/QuestsManager.h"

#include "game/quests/QuestCatalogue.h"
#include "game/quests/QuestRemoteConfigsManager.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "kit/application/GlobalEventManager.h"

QuestsManager::QuestsManager(
    QuestRemoteConfigsManager& configs, const QuestCatalogue& catalogue, QuestsPlayerSettings& settings,
    GlobalEventManager& events)
    : _configs(configs),
      _catalogue(catalogue),
      _settings(settings)
{
    UpdateQuestsConfigs();
    configs.OnConfigsUpdated.Add(this, &QuestsManager::UpdateQuestsConfigs);
    configs.OnConfigsUpdated.Add(this, &QuestsManager::UpdateProgressQuests);
    events.OnPlayerSettingsRestored.Add(this, &QuestsManager::UpdateProgressQuests);
}

const std::shared_ptr<QuestData>& QuestsManager::GetQuestData(const std::string& questId) const
{
    if (!HasQuestData(questId))
        throw MissingKey("Can't find key \"" + questId + "\"");
    return _quests.At(questId);
}

bool QuestsManager::IsQuestAvailable(const std::string& questId) const
{
    return HasQuestData(questId) && GetQuestData(questId)->IsUnlock() && !_settings.IsQuestComplete(questId);
}

std::vector<int> QuestsManager::GetWeeklyQuestSteps() const
{
    return _configs.GetWeeklyQuestSteps();
}

bool QuestsManager::CanBeShown(const std::string& questId) const
{
    // A reward that is ready can be collected even if the quest's feature has been switched off.
    if (!HasQuestData(questId) ||
        (_catalogue.IsFeatureOff(questId) && _settings.GetState(questId) == QuestStateType::InProgress))
        return false;
    // The description can depend on feature gates, which open only after the quests have been created.
    QuestData& quest = *GetQuestData(questId);
    quest.DescriptionKey = _catalogue.DescriptionKeyOf(questId);
    return quest.HasStep(_settings.GetCurrentStep(questId));
}

std::vector<std::shared_ptr<QuestData>> QuestsManager::GetShownQuests(QuestType questType) const
{
    std::vector<std::shared_ptr<QuestData>> quests;
    for (const std::string& id : _settings.GetActiveQuests(questType))
        if (CanBeShown(id) && std::ranges::count(quests, GetQuestData(id)) == 0)
            quests.push_back(GetQuestData(id));
    return quests;
}

int QuestsManager::CountWaitingRewards() const
{
    return _settings.GetQuestsCountOfState(
        QuestStateType::GetReward, [this](const std::string& id) { return CanBeShown(id); });
}

void QuestsManager::UpdateQuestsConfigs()
{
    OrderedMap<std::string, std::shared_ptr<QuestData>> quests;
    for (const auto& [id, config] : _configs.ConfigsMap())
        if (const auto quest = HasQuestData(id) ? GetQuestData(id) : _catalogue.Build(id))
            quests.Add(id, quest)->QuestConfig = config;
    _quests = std::move(quests);
}

void QuestsManager::UpdateProgress(const QuestData& quest)
{
    if (quest.IsCycle())
        _settings.UpdateQuestWithCycleProgress(quest);
    else
        _settings.UpdateQuestProgressWithSteps(quest);
}

void QuestsManager::UpdateProgressQuests()
{
    for (const auto& [id, quest] : _quests)
        if (quest->HasProgress)
            UpdateProgress(*quest);
    _settings.UpdateWeeklyProgress(GetWeeklyQuestSteps());
}
