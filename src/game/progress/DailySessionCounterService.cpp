#include "game/progress/DailySessionCounterService.h"

#include "base/math/Arithmetic.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/progress/SessionPlayerSettings.h"
#include "game/tournament/TournamentPlayerSettings.h"

namespace
{
constexpr float UpdateInterval = 60;
}

DailySessionCounterService::DailySessionCounterService(
    SessionPlayerSettings& settings, PlayerProgressSettings& progress, TournamentPlayerSettings& tournament,
    const MyDtTime& time, const Clocks& clocks, AppLifeCycleController& lifeCycle)
    : _settings(settings),
      _progress(progress),
      _tournament(tournament),
      _time(time),
      _clocks(clocks),
      _lifeCycle(lifeCycle)
{
    _lifeCycle.AddLifeCycleItem(*this);
    _settings.TodayStartSessionCount += 1;
    CheckIfDateChanged();
}

DailySessionCounterService::~DailySessionCounterService()
{
    _lifeCycle.RemoveLifeCycleItem(*this);
}

int DailySessionCounterService::SessionNumber()
{
    CheckIfDateChanged();
    return _settings.TodayStartSessionCount;
}

int DailySessionCounterService::GetTotalPlaingTimeSec() const
{
    return RoundToInt(_settings.TotalPlayingTime + _playingTime);
}

void DailySessionCounterService::Tick()
{
    if (_timeSinceCheck >= UpdateInterval)
    {
        _timeSinceCheck = 0;
        CheckIfDateChanged();
    }
    _timeSinceCheck += float(_clocks.FrameTime());
    _playingTime += float(_clocks.FrameTime());
}

void DailySessionCounterService::OnAppFocus(bool hasFocus)
{
    if (hasFocus)
        CheckIfDateChanged();
    else
        ApplyPlayingTime();
}

void DailySessionCounterService::OnAppPause(bool isPaused)
{
    OnAppFocus(!isPaused);
}

void DailySessionCounterService::ApplyPlayingTime()
{
    _settings.TotalPlayingTime += _playingTime;
    _playingTime = 0;
}

void DailySessionCounterService::CheckIfDateChanged()
{
    if (!_time.IsSet())
        return;
    const DateTime now = _time.Now().WithKind(DateKind::None);
    const int localDays = (now.Date() - _settings.LastSessionDate.Get().Date()).Days();
    const int utcDays = (_time.UtcNow().Date() - _settings.LastSessionDateUtc.Get().Date()).Days();
    if (localDays == 0 && utcDays == 0)
        return;
    _settings.LastSessionDate = now;
    _settings.LastSessionDateUtc = _time.UtcNow();
    // Starts a new monthly score if the month is over.
    _progress.AddMonthRaiting(0);
    if (localDays != 0)
    {
        _settings.TodayStartSessionCount = 1;
        _settings.TodayCompleteLevels = 0;
        _settings.LaunchDaysCount += 1;
        _localDaysPassed = localDays;
        _progress.UpdateDaysInWeekPlayed();
    }
    _tournament.IsConnectedToday = false;
    OnDateChanged(localDays, utcDays);
}
