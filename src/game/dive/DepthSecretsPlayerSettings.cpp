#include "game/dive/DepthSecretsPlayerSettings.h"

#include "base/dates/DateText.h"
#include "base/dates/TimeZone.h"
#include "kit/texts/languages/LocaleNames.h"

void DepthSecretsPlayerSettings::ResetLevelOpened(const std::string& locale)
{
    IsLevelOpened.In(locale).Delete();
    IsLevelPaid.In(locale).Delete();
    BoardState.In(locale) = "";
    BoardModel.In(locale) = "";
}

std::optional<DateTime> DepthSecretsPlayerSettings::GetLastCompletedCrosswordLevelDate() const
{
    return ParseIsoText(_lastLevelCompleteDate.Get(), DeviceTimeZone());
}

void DepthSecretsPlayerSettings::SetLastCompletedCrosswordLevelDate(DateTime date)
{
    _lastLevelCompleteDate = FormatValue(date, "yyyy-MM-dd");
}

DepthSecretsStateSnapshot DepthSecretsPlayerSettings::GetSnapshot() const
{
    DepthSecretsStateSnapshot snapshot{EnergyCount, EnergyLastSavedUpdateTime.Get()};
    for (const std::string_view locale : LocaleNames)
    {
        const DepthSecretsProgressModel element = CurrentElement.In(locale);
        snapshot.State.Add(
            std::string(locale), {CurrentLevelId.In(locale), {element.Id, element.IsLast, int(element.ElementType)}});
    }
    return snapshot;
}

void DepthSecretsPlayerSettings::SetSnapshot(const DepthSecretsStateSnapshot& snapshot)
{
    EnergyCount = snapshot.Energy;
    EnergyLastSavedUpdateTime = snapshot.EnergySaveTime.Local();
    for (const auto& [locale, progress] : snapshot.State)
    {
        const DepthSecretsProgressModelSnapshot& element = progress.ProgressModel;
        const DepthSecretsProgressModel copied{
            element.Id, element.IsLast, DepthSecretsElementType(element.ElementType)};
        if (std::ranges::count(LocaleNames, locale) > 0 && IsFurther(locale, progress.LevelId, copied))
            ReplaceProgress(locale, progress.LevelId, copied);
    }
}

// If both have the same level id, this device may still be at the depth point before that level. The other one has
// collected the reward there already, and so is further.
bool DepthSecretsPlayerSettings::IsFurther(
    const std::string& locale, int levelId, const DepthSecretsProgressModel& element) const
{
    using enum DepthSecretsElementType;
    const int localLevelId = CurrentLevelId.In(locale);
    return localLevelId < levelId ||
           (localLevelId == levelId && CurrentElement.In(locale).Get().ElementType == DepthPoint &&
            element.ElementType == Level);
}

// Deletes the board and the reward, because they belong to the old place.
void DepthSecretsPlayerSettings::ReplaceProgress(
    const std::string& locale, int levelId, const DepthSecretsProgressModel& element)
{
    CurrentLevelId.In(locale) = levelId;
    CurrentElement.In(locale) = element;
    CurrentReward.In(locale).Delete();
    ResetLevelOpened(locale);
}

std::string DepthSecretsPlayerSettings::StoreState() const
{
    DepthSecretsState state{EnergyCount, SaveFormat::DateToText(EnergyLastSavedUpdateTime)};
    for (const std::string_view locale : LocaleNames)
        state.State.Add(
            std::string(locale), {CurrentLevelId.In(locale), CurrentElement.In(locale), CurrentReward.In(locale)});
    return WriteRecord(state);
}

void DepthSecretsPlayerSettings::RestoreState(const std::string& text)
{
    const auto state = ReadRecord<DepthSecretsState>(text);
    EnergyLastSavedUpdateTime = SaveFormat::ReadDate(state.EnergySaveTime, {});
    EnergyCount = state.Energy;
    for (const auto& [locale, progress] : state.State)
    {
        ReplaceProgress(locale, progress.LevelId, progress.Progress);
        CurrentReward.In(locale) = progress.Reward;
    }
}
