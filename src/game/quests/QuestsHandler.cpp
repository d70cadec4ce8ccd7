#include "game/quests/QuestsHandler.h"

#include "game/levels/DailyLevelInfo.h"
#include "game/levels/DepthSecretsLevelInfo.h"
#include "game/levels/MainLevelInfo.h"
#include "game/levels/unlocking/GameElements.h"
#include "game/quests/QuestCatalogue.h"
#include "game/quests/QuestsManager.h"
#include "game/quests/QuestsPlayerSettings.h"

QuestsHandler::QuestsHandler(
    QuestsEvents& events, QuestsManager& quests, const QuestCatalogue& catalogue, QuestsPlayerSettings& settings,
    const GameElements& elements)
    : _quests(quests),
      _catalogue(catalogue),
      _settings(settings),
      _elements(elements)
{
    events.OnLevelComplete.Add(this, &QuestsHandler::OnLevelComplete);
    events.OnRewardVideoShown.Add(this, [](QuestsHandler& self) { self.AddProgress("d02"); });
    events.OnDailyBonusUsed.Add(this, [](QuestsHandler& self) { self.AddProgress("d03"); });
    events.OnHintUsed.Add(this, [](QuestsHandler& self) { self.AddProgress("a04"); });
    events.OnBoughtProduct.Add(this, [](QuestsHandler& self) { self.FinishQuest("a01"); });
    events.OnLinkOpened.Add(this, &QuestsHandler::OnLinkOpened);
    events.OnAppOpened.Add(this, &QuestsHandler::OnAppOpened);
}

bool QuestsHandler::HasReachedQuests() const
{
    return _elements.IsReached(UnLockElementType::Quests);
}

bool QuestsHandler::InProgress(const std::string& questId) const
{
    return HasReachedQuests() && _quests.HasQuestData(questId) && _settings.IsQuestActive(questId) &&
           _settings.GetState(questId) == QuestStateType::InProgress;
}

void QuestsHandler::InitializeAdditional06()
{
    // If the player had already reached the quests when the game started, today was counted then.
    if (_settings.GetProgress("a06") == 0)
        OnAppOpened(true);
}

void QuestsHandler::OnLevelComplete(const LevelCompleteEventData& data)
{
    AddProgress("d01");
    if (!data.WithMistake)
        AddProgress("d04");
    if (dynamic_cast<const DailyLevelInfo*>(data.Level))
        FinishQuest("d05", data.DailyLevelStarsCollected == 3);
    if (dynamic_cast<const DepthSecretsLevelInfo*>(data.Level))
        AddProgress("d06");
    AddProgress("a03");
    if (dynamic_cast<const MainLevelInfo*>(data.Level))
        AddProgress("a05", data.RatingCollected);
}

void QuestsHandler::OnLinkOpened(const std::string& link)
{
    for (const char* id : {"i01", "i02", "s02"})
        if (!link.empty() && link == _catalogue.LinkOf(id))
            FinishQuest(id);
}

void QuestsHandler::OnAppOpened(bool isUpdate)
{
    if (isUpdate)
        AddProgress("a06");
    else if (InProgress("a06"))
    {
        _settings.SetProgress("a06", 1);
        _quests.GetQuestData("a06")->OnStateUpdated();
    }
}

void QuestsHandler::AddProgress(const std::string& questId, int amount)
{
    if (!InProgress(questId))
        return;
    _settings.ChangeProgress(questId, amount);
    QuestData& quest = *_quests.GetQuestData(questId);
    _quests.UpdateProgress(quest);
    quest.OnStateUpdated();
}

void QuestsHandler::FinishQuest(const std::string& questId, bool isReached)
{
    if (!InProgress(questId))
        return;
    _settings.SetState(questId, isReached ? QuestStateType::GetReward : QuestStateType::Fail);
    _quests.GetQuestData(questId)->OnStateUpdated();
}
