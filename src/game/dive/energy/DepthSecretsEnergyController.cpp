#include "game/dive/energy/DepthSecretsEnergyController.h"

#include "base/log/Dbg.h"
#include "base/log/GameExceptions.h"
#include "engine/frame/Wait.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "game/dive/progress/DepthSecretsProgressService.h"
#include "game/screens/navigation/badges/NotificationProviders.h"
#include "game/screens/navigation/NavBarController.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"

void DepthSecretsEnergyRestoreOnNewDayController::StartRestoreEnergyOnNewDay()
{
    RestoreOnTime(_time.UntilMidnight());
}

Task<> DepthSecretsEnergyRestoreOnNewDayController::RestoreOnTime(TimeSpan timeToNextDay)
{
    std::exchange(_waiting, CancelSource()).Cancel();
    co_await Wait::Seconds(timeToNextDay.TotalSeconds(), _waiting.Token());
    RestoreAndRestart();
}

void DepthSecretsEnergyRestoreOnNewDayController::RestoreEnergyOnNewDay()
{
    _energy.RestoreOnNewDay();
    Restored();
}

void DepthSecretsEnergyRestoreOnNewDayController::RestoreAndRestart()
{
    RestoreEnergyOnNewDay();
    StartRestoreEnergyOnNewDay();
}

void DepthSecretsEnergyController::Construct(GlobalEventManager& events)
{
    _energy->EnergyChanged.Add(this, &DepthSecretsEnergyController::EnergyRepositoryOnEnergyChanged);
    _newDay->Restored.Add(this, &DepthSecretsEnergyController::EnergyRestoreOnNewDayControllerOnRestored);
    events.OnRemoteDataFetched.Add(this, &DepthSecretsEnergyController::OnRemoteDataFetched);
    events.OnPlayerSettingsRestored.Add(this, &DepthSecretsEnergyController::InitializeTimer);
    // The last level ends the countdown, and another language may have levels left.
    _progress->NewElementSet.Add(
        this,
        [](DepthSecretsEnergyController& self) { (self.IsUpdateTimer() ? self.OnTimerStart : self.OnTimerEnd)(); });
}

bool DepthSecretsEnergyController::IsUpdateTimer() const
{
    return _isUpdateTimer && !_progress->IsGameModeCompleted();
}

// Midnight fills the energy even when the timer could not be set up.
void DepthSecretsEnergyController::OnCreate()
{
    _newDay->StartRestoreEnergyOnNewDay();
    try
    {
        InitializeTimer();
    }
    catch (const std::exception& error)
    {
        Dbg::LogException(
            KV_AnalyticsHelperException("DepthSecretsEnergyController.OnCreate() -> InitializeTimer()", error));
    }
}

void DepthSecretsEnergyController::OnRemoteDataFetched()
{
    if (!std::exchange(_isConfigApplied, true))
        InitializeTimer();
}

void DepthSecretsEnergyController::OnPause(bool isPaused)
{
    if (!isPaused)
        InitializeTimerState();
}

void DepthSecretsEnergyController::InitializeTimer()
{
    const DepthSecretsEnergyConfig& config = _config->GetConfigData().EnergyConfig;
    _addEnergyOnTime = config.EnergyForOneCooldown;
    // A step is never longer than a day, because midnight fills the energy anyway.
    _coolDownTime = std::min(config.CooldownInMinutes, 24 * 60.f) * 60;
    InitializeTimerState();
    _isInitialized = true;
    Initialized();
}

void DepthSecretsEnergyController::InitializeTimerState()
{
    const DateTime now = _time->Now();
    // After the clock was set back, the player must not have to wait for the old date.
    if (now < _settings->EnergyLastSavedUpdateTime.Get())
        _settings->EnergyLastSavedUpdateTime = now;

    const DateTime last = _settings->EnergyLastSavedUpdateTime;
    if (last.Date() < now.Date())
    {
        _newDay->RestoreEnergyOnNewDay();
        // The very first filling puts no badge on the tab, not even for players who had the game before it had the
        // dive.
        if (last == DateTime())
            _badge->RemoveNotification(DiveNotificationProvider::EnergyFullKey);
    }
    else
    {
        const TimeSpan passed = RestoreEnergyWhilePause(last);
        _currentTime = std::max(0.f, _coolDownTime - float(passed.TotalSeconds()));
        SetIsUpdated(!_energy->IsRestored(), false);
    }
    _newDay->StartRestoreEnergyOnNewDay();
    Enabled();
}

TimeSpan DepthSecretsEnergyController::RestoreEnergyWhilePause(DateTime lastSavedTime)
{
    const DateTime now = _time->Now();
    const double steps = _coolDownTime > 0 ? std::floor((now - lastSavedTime).TotalSeconds() / _coolDownTime) : 0;
    const DateTime refillTime = lastSavedTime + TimeSpan::FromSeconds(_coolDownTime * steps);
    for (double step = 0; step < steps; ++step)
        if (!ChangeEnergyOnTime(refillTime))
            break;
    return now - refillTime;
}

bool DepthSecretsEnergyController::ChangeEnergyOnTime(DateTime refillTime)
{
    if (_energy->ChangeEnergyOnTime(_addEnergyOnTime) <= 0)
        return false;
    _settings->EnergyLastSavedUpdateTime = refillTime;
    UpdateTimerState(false);
    UpdateDiveNotificationProvider();
    return true;
}

void DepthSecretsEnergyController::OnUpdate(float seconds)
{
    if (!_isUpdateTimer)
        return;
    if (_currentTime >= 0)
    {
        _currentTime -= seconds;
        return;
    }
    _currentTime = _coolDownTime;
    // A new document may have lowered the maximum. The energy is full then, and the timer has to stop.
    if (!ChangeEnergyOnTime(_time->Now()))
        UpdateTimerState(false);
}

void DepthSecretsEnergyController::UpdateTimerState(bool isUpdateTime)
{
    const bool isStarting = !_isUpdateTimer && !_energy->IsRestored();
    if (isStarting)
        _currentTime = _coolDownTime;
    SetIsUpdated(!_energy->IsRestored(), isUpdateTime);
}

void DepthSecretsEnergyController::SetIsUpdated(bool value, bool isSetTimerInitialTime)
{
    const bool wasRunning = std::exchange(_isUpdateTimer, value);
    TimerUpdated({isSetTimerInitialTime, !value});
    if (!value)
        OnTimerEnd();
    else if (!wasRunning)
        OnTimerStart();
}

void DepthSecretsEnergyController::EnergyRepositoryOnEnergyChanged(int delta)
{
    if (delta == 0)
        return;
    const bool wasRunning = _isUpdateTimer;
    UpdateTimerState(true);
    // A step that is running keeps its start time. Otherwise the next pause would start it over.
    if (!wasRunning || !_isUpdateTimer)
        _settings->EnergyLastSavedUpdateTime = _time->Now();
    UpdateDiveNotificationProvider();
}

void DepthSecretsEnergyController::EnergyRestoreOnNewDayControllerOnRestored()
{
    _isUpdateTimer = false;
    OnTimerEnd();
    // The very first filling puts no badge on the tab.
    if (_player->ApplicationOpensCount <= 0)
        _badge->RemoveNotification(DiveNotificationProvider::EnergyFullKey);
}

void DepthSecretsEnergyController::UpdateDiveNotificationProvider()
{
    // On a new day the energy is filled before the map is there, so only the saved place tells whether it is needed.
    if (_energy->IsRestored() && !_settings->CurrentElement.Get().IsLastDepthPoint() &&
        !_navBar->IsCurrentActiveFrameEqualsTo(NavBarMenuElementType::Dive))
        _badge->AddNotification(DiveNotificationProvider::EnergyFullKey, "Energy is full.");
}
