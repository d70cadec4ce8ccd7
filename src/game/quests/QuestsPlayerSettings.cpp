#include "game/quests/QuestsPlayerSettings.h"

#include "game/quests/KnownQuests.h"
#include "game/quests/QuestData.h"

#include <algorithm>
#include <limits>

namespace
{
constexpr int RewardReady = -1;

template <class K, class V, class Format>
V EntryOf(const Saved<OrderedMap<K, V>, Format>& saved, const K& key)
{
    const OrderedMap<K, V> map = saved;
    return map.Contains(key) ? map.At(key) : V();
}

template <class K, class V, class Format>
void SetEntry(Saved<OrderedMap<K, V>, Format>& saved, const K& key, const V& value)
{
    OrderedMap<K, V> map = saved;
    map.Set(key, value);
    saved = map;
}

bool ContainsId(const std::vector<std::string>& ids, const std::string& id)
{
    return std::ranges::find(ids, id) != ids.end();
}

struct QuestsState : QuestsSnapshot
{
    void Fields(Archive& a)
    {
        a("QuestUnlock", IsUnlocked);
        a("DailQuestUnlock", IsDailyUnlocked);
        a("CompleteQuests", Complete);
        a("QuestsStep", Step);
        a("QuestsProgress", Progress);
    }
};
}

const std::vector<std::string> QuestsPlayerSettings::SyncQuests = []
{
    std::vector<std::string> ids;
    for (const KnownQuest& quest : KnownQuests)
        if (quest.Type != QuestType::Daily && !quest.IsRestartable)
            ids.emplace_back(quest.Id);
    return ids;
}();

void QuestsSnapshot::Fields(Archive& a)
{
    a("IsUnlocked", IsUnlocked);
    a("IsDailyUnlocked", IsDailyUnlocked);
    a("Complete", Complete);
    a("Step", Step);
    a("Progress", Progress);
}

QuestStateType QuestsPlayerSettings::GetState(const std::string& questId) const
{
    const QuestStateType state = EntryOf(_states, questId);
    return NamesOf(state).Contains(int(state)) ? state : QuestStateType::InProgress;
}

void QuestsPlayerSettings::SetState(const std::string& questId, QuestStateType newState, bool isReset)
{
    const QuestStateType before = GetState(questId);
    if (before == QuestStateType::Complete && !isReset)
        return;
    SetEntry(_states, questId, newState);
    if (newState != before)
        OnStateChanged(questId);
}

int QuestsPlayerSettings::GetCurrentStep(const std::string& questId) const
{
    return std::max(0, EntryOf(_steps, questId));
}

void QuestsPlayerSettings::SetCurrentStep(const std::string& questId, int newStep)
{
    SetEntry(_steps, questId, newStep);
}

int QuestsPlayerSettings::GetProgress(const std::string& questId) const
{
    return std::max(0, EntryOf(_progress, questId));
}

void QuestsPlayerSettings::SetProgress(const std::string& questId, int newProgress)
{
    SetEntry(_progress, questId, newProgress);
}

void QuestsPlayerSettings::ChangeProgress(const std::string& questId, int delta)
{
    SetProgress(
        questId, int(std::min<int64_t>(int64_t(GetProgress(questId)) + delta, std::numeric_limits<int>::max())));
}

void QuestsPlayerSettings::SetQuestComplete(const std::string& questId, bool isComplete)
{
    std::vector<std::string> ids = CompleteQuests;
    if (isComplete)
        ids.push_back(questId);
    else if (const auto first = std::ranges::find(ids, questId); first != ids.end())
        ids.erase(first);
    CompleteQuests = ids;
}

bool QuestsPlayerSettings::IsQuestComplete(const std::string& questId) const
{
    return ContainsId(CompleteQuests, questId);
}

std::vector<std::string> QuestsPlayerSettings::GetActiveQuests(QuestType questType) const
{
    return EntryOf(_active, questType);
}

void QuestsPlayerSettings::SetActiveQuests(QuestType questType, const std::vector<std::string>& ids)
{
    SetEntry(_active, questType, ids);
}

bool QuestsPlayerSettings::IsQuestActive(const std::string& questId) const
{
    return std::ranges::any_of(_active.Get(), [&](const auto& group) { return ContainsId(group.second, questId); });
}

void QuestsPlayerSettings::RemoveActiveQuest(const std::string& questId)
{
    for (auto& [type, ids] : _active.Get())
    {
        if (std::erase(ids, questId) == 0)
            continue;
        if (type != QuestType::Daily)
            SetActiveQuests(type, ids);
        return;
    }
}

void QuestsPlayerSettings::ResetAllDailyQuests()
{
    for (const KnownQuest& quest : KnownQuests)
    {
        if (quest.Type != QuestType::Daily)
            continue;
        const std::string id(quest.Id);
        SetQuestComplete(id, false);
        SetState(id, QuestStateType::InProgress, true);
        SetCurrentStep(id, 0);
        SetProgress(id, 0);
    }
}

int QuestsPlayerSettings::GetQuestsCountOfState(
    QuestStateType state, const std::function<bool(const std::string&)>& filter) const
{
    return int(std::ranges::count_if(
        _states.Get(), [&](const auto& one)
        { return one.second == state && IsQuestActive(one.first) && (!filter || filter(one.first)); }));
}

bool QuestsPlayerSettings::UpdateQuestWithCycleProgress(const QuestData& quest)
{
    const int target = quest.TargetOf(GetCurrentStep(quest.QuestId));
    if (GetProgress(quest.QuestId) < target)
        return false;
    SetState(quest.QuestId, QuestStateType::GetReward);
    SetProgress(quest.QuestId, target);
    return true;
}

bool QuestsPlayerSettings::UpdateQuestProgressWithSteps(const QuestData& quest)
{
    return UpdateSteps(quest.QuestId, quest.QuestConfig.QuestsSteps.Steps);
}

bool QuestsPlayerSettings::UpdateWeeklyProgress(const std::vector<int>& weeklyQuestSteps)
{
    return UpdateSteps(WeeklyQuestId, weeklyQuestSteps);
}

bool QuestsPlayerSettings::UpdateSteps(const std::string& questId, const std::vector<int>& steps)
{
    const size_t step = size_t(GetCurrentStep(questId));
    if (step >= steps.size() || GetProgress(questId) < steps[step])
        return false;
    SetState(questId, QuestStateType::GetReward);
    SetProgress(questId, 0);
    return true;
}

JsonConfigVersion QuestsPlayerSettings::ConfigVersion() const
{
    try
    {
        return JsonConfigVersion(_configVersion.Get());
    }
    catch (const std::exception&)
    {
        return {};
    }
}

QuestsSnapshot QuestsPlayerSettings::GetSnapshot() const
{
    QuestsSnapshot snapshot{IsQuestsUnlocked, IsDailyQuestsUnlocked, CompleteQuests};
    std::erase_if(snapshot.Complete, [](const std::string& id) { return std::ranges::count(SyncQuests, id) == 0; });
    for (const std::string& id : SyncQuests)
    {
        snapshot.Step.Set(id, GetCurrentStep(id));
        snapshot.Progress.Set(id, GetState(id) == QuestStateType::GetReward ? RewardReady : GetProgress(id));
    }
    return snapshot;
}

void QuestsPlayerSettings::SetSnapshot(const QuestsSnapshot& snapshot)
{
    IsQuestsUnlocked = snapshot.IsUnlocked;
    if (snapshot.IsDailyUnlocked)
        IsDailyQuestsUnlocked = true;
    std::vector<std::string> complete;
    for (const std::vector<std::string>& ids : {CompleteQuests.Get(), snapshot.Complete})
        for (const std::string& id : ids)
            if (!ContainsId(complete, id))
                complete.push_back(id);
    CompleteQuests = complete;

    for (const std::string& id : SyncQuests)
    {
        if (ContainsId(complete, id) || !snapshot.Step.Contains(id) || !snapshot.Progress.Contains(id))
            continue;
        const bool isReady = snapshot.Progress.At(id) == RewardReady;
        SetCurrentStep(id, snapshot.Step.At(id));
        SetProgress(id, isReady ? 0 : snapshot.Progress.At(id));
        SetEntry(_states, id, isReady ? QuestStateType::GetReward : QuestStateType::InProgress);
    }
}

std::string QuestsPlayerSettings::StoreQuestsState() const
{
    return WriteRecord(QuestsState{GetSnapshot()});
}

void QuestsPlayerSettings::RestoreQuestsState(const std::string& text)
{
    SetSnapshot(ReadRecord<QuestsState>(text));
}
