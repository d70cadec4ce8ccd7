#include "game/levels/DailyLevelInfo.h"

#include "game/analytics/AppAnalytics.h"
#include "game/daily/DailyLevelPlayerSettings.h"

DailyLevelInfo::DailyLevelInfo(
    ILevelSelectService& selectService, ILevelPostProcessService& postProcessService, const PacksConfig& packs,
    CommonLevelsDatabase& database, const RemoteValues& config, Random& random, DailyLevelPlayerSettings& settings,
    AppAnalytics& analytics)
    : DefaultLevelInfoBase(0, selectService, postProcessService, packs, database, config, random),
      _settings(settings),
      _analytics(analytics)
{
    IsScoringLevel = true;
    SetupWords();
}

std::vector<std::string> DailyLevelInfo::LoadWords(const std::string& levelId, std::string& packId)
{
    const DateTime date = _settings.SelectedDate;
    if (!_settings.GetStartedLevelDataByDateTime(date))
        _settings.StartedLevelData = StartedDailyLevelData{date.Date(), {}, 0};
    IsLevelStarted = false;

    // A day keeps its level, whatever the script answers later.
    const std::string chosenId = _settings.GetLevelId(date);
    if (!chosenId.empty())
        return DefaultLevelInfoBase::LoadWords(chosenId, packId);
    _settings.SetLevelId(date, levelId);
    _settings.AddLastDailyLevelIds(levelId);
    _analytics.TrackRuvuvovodLevel(levelId);
    return DefaultLevelInfoBase::LoadWords(levelId, packId);
}

std::optional<LevelInfoState> DailyLevelInfo::TryLoadLevelInfoState()
{
    const auto started = _settings.GetStartedLevelDataByDateTime(_settings.SelectedDate);
    if (!started || started->BoardState.value_or("").empty())
        return {};
    IsLevelStarted = true;
    return LevelInfoHelper::DeserializeLevelInfoState(*started->BoardState);
}

void DailyLevelInfo::SaveLevelInfoState()
{
    auto started = _settings.GetStartedLevelDataByDateTime(_settings.SelectedDate);
    if (!started)
        return;
    started->BoardState = LevelInfoHelper::SerializeLevelInfoState(State);
    _settings.StartedLevelData = *started;
}

void DailyLevelInfo::SetLevelOpened(bool isOpened)
{
    LevelInfo::SetLevelOpened(isOpened);
    if (isOpened)
        _settings.IsLevelOpened = true;
    else
        _settings.IsLevelOpened.Delete();
}

bool DailyLevelInfo::IsReopen() const
{
    return _settings.IsLevelOpened;
}
