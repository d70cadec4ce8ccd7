#include "game/notifications/texts/NotificationViewFormater.h"

#include "base/text/Letters.h"
#include "game/levels/LevelInfoState.h"
#include "game/rewards/levels/LevelCompletionRewardController.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/LocalizationController.h"

NotificationViewFormater::NotificationViewFormater(
    const LocalizationController& texts, std::vector<INotificationTextVariable*> variables)
    : _texts(texts)
{
    for (const INotificationTextVariable* variable : variables)
        _variables.Add(variable->GetId(), variable);
}

std::optional<NotificationViewInfo> NotificationViewFormater::GetFormatedView(
    const std::optional<NotificationBaseViewConfig>& view) const
{
    if (!view)
        return std::nullopt;
    return NotificationViewInfo{
        FormatText(view->TitleKey, view->TitleVariableIds), FormatText(view->MessageKey, view->MessageVariableIds),
        view->SmallIconId, view->LargeIconId};
}

std::string NotificationViewFormater::FormatText(const std::string& key, const std::vector<std::string>& ids) const
{
    if (key.empty())
        return "";
    std::vector<std::string> values;
    for (const std::string& id : ids)
        values.push_back(_variables.Contains(id) ? _variables.At(id)->GetVariable() : "");
    return _texts.GetFormatted(key, std::vector<FormatArgument>(values.begin(), values.end()));
}

std::string UnguessedWordNotificationTextVariable::GetVariable() const
{
    std::string nearest;
    ptrdiff_t fewest = PTRDIFF_MAX;
    for (const auto& word : LevelInfoHelper::DeserializeLevelInfoState(_player.BoardState.Get()).Words)
    {
        const ptrdiff_t closed = std::ranges::count(word->Characters, false, &CharacterInfo::IsCharacterOpen);
        if (word->IsGuessed || closed >= fewest)
            continue;
        fewest = closed;
        nearest = word->Word;
    }
    return ToUpper(nearest);
}

std::string TotalLevelNotificationTextVariable::GetVariable() const
{
    return std::to_string(_player.TotalLevelId + 1);
}

std::string RewardRemainLevelsNotificationTextVariable::GetVariable() const
{
    return std::to_string(std::max(0, _rewards.RewardRemainLevels()));
}
