#include "game/quests/days/QuestsSelection.h"

#include "game/quests/QuestsManager.h"
#include "game/quests/QuestsPlayerSettings.h"

void QuestsSelection::SetupQuests(QuestType questType, const SimpleQuestsConfig& group)
{
    const size_t size = size_t(std::max(0, group.MaxCount));
    std::vector<std::string> ids = GetOpenQuests(questType);
    std::erase_if(ids, [this](const std::string& id) { return !_quests.HasQuestData(id); });
    for (const BaseQuestConfig& quest : group.Quests)
        if (ids.size() < size && _quests.IsQuestAvailable(quest.QuestId) && std::ranges::count(ids, quest.QuestId) == 0)
            ids.push_back(quest.QuestId);
    std::ranges::sort(ids);
    ids.resize(std::min(ids.size(), size));
    if (ids != _settings.GetActiveQuests(questType))
        _settings.SetActiveQuests(questType, ids);
}

void QuestsSelection::SetupDailyQuests(const QuestsConfig& config)
{
    SetNewDailyQuests(Generator().GenerateQuests(GetOpenQuests(QuestType::Daily), config));
}

void QuestsSelection::SetNewDailyQuests(const std::vector<std::string>& ids)
{
    for (const std::string& id : ids)
    {
        _settings.SetCurrentStep(id, 0);
        _settings.SetProgress(id, 0);
    }
    _settings.SetActiveQuests(QuestType::Daily, ids);
}

std::vector<std::string> QuestsSelection::GetOpenQuests(QuestType questType) const
{
    std::vector<std::string> ids = _settings.GetActiveQuests(questType);
    std::erase_if(ids, [this](const std::string& id) { return _settings.IsQuestComplete(id); });
    return ids;
}

IDailyQuestsGenerator& QuestsSelection::Generator() const
{
    return _settings.IsUseCheatedQuests ? static_cast<IDailyQuestsGenerator&>(_cheated) : _usual;
}
