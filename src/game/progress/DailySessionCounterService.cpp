#include "game/progress/DailySessionCounterService.h"

#include "base/math/Arithmetic.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/tournament/TournamentPlayerSettings.h"
#include "kit/player/PlayerSettings.h"

namespace
{
constexpr float UpdateInterval = 60;
}

DailySessionCounterService::DailySessionCounterService(
    PlayerSettings& player, PlayerProgressSettings& progress, TournamentPlayerSettings& tournament,
    const MyDtTime& time, const Clocks& clocks, AppLifeCycleController& lifeCycle)
    : _player(player),
      _progress(progress),
      _tournament(tournament),
      _time(time),
      _clocks(clocks),
      _lifeCycle(lifeCycle)
{
    _lifeCycle.AddLifeCycleItem(*this);
    _player.TodayStartSessionCount += 1;
    CheckIfDateChanged();
}

DailySessionCounterService::~DailySessionCounterService()
{
    _lifeCycle.RemoveLifeCycleItem(*this);
}

int DailySessionCounterService::SessionNumber()
{
    CheckIfDateChanged();
    return _player.TodayStartSessionCount;
}

int DailySessionCounterService::GetTotalPlaingTimeSec() const
{
    return RoundToInt(_player.TotalPlayingTime + _playingTime);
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
    _player.TotalPlayingTime += _playingTime;
    _playingTime = 0;
}

void DailySessionCounterService::CheckIfDateChanged()
{
    const int localDays = (_time.Now().Date() - _player.LastSessionDate.Get().Date()).Days();
    const int utcDays = (_time.UtcNow().Date() - _player.LastSessionDateUtc.Get().Date()).Days();
    if (localDays == 0 && utcDays == 0)
        return;
    if (localDays != 0)
    {
        _player.LastSessionDate = _time.Now();
        _player.TodayStartSessionCount = 1;
        _player.TodayCompleteLevels = 0;
        _player.LaunchDaysCount += 1;
        _localDaysPassed = localDays;
        // Begins the month's rating anew when the month is over.
        _progress.AddMonthRaiting(0);
    }
    if (utcDays != 0)
        _player.LastSessionDateUtc = _time.UtcNow();
    _tournament.IsConnectedToday = false;
    OnDateChanged(localDays, utcDays);
}
