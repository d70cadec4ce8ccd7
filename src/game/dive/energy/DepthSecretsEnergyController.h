#pragma once

#include "base/dates/DateTime.h"
#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"
#include "kit/time/timers/ITimerController.h"

class DepthSecretsEnergyRepository;
class DepthSecretsPlayerSettings;
class DepthSecretsProgressService;
class DepthSecretsRemoteConfig;
class DiveNotificationProvider;
class GlobalEventManager;
class MyDtTime;
class NavBarController;
class PlayerSettings;

struct DepthSecretsTimerUpdatedEventArgs
{
    // Views have to show the new time at once.
    bool IsForceUpdateTimer = false;
    bool IsReadyToDisable = false;
};

// Counts down to the next energy for the dive.
class IDepthSecretsEnergyTimerController : public ITimerController
{
public:
    virtual void ForceUpdate() = 0;

    Event<DepthSecretsTimerUpdatedEventArgs> TimerUpdated;
    // Raised when the energy has caught up with the time in which the game did not run.
    Event<> Enabled;
};

// Fills the energy at midnight.
class DepthSecretsEnergyRestoreOnNewDayController : public Object
{
public:
    DepthSecretsEnergyRestoreOnNewDayController(DepthSecretsEnergyRepository& energy, const MyDtTime& time)
        : _energy(energy),
          _time(time)
    {
    }

    // Raised on every new day, even if the energy was full already.
    Event<> Restored;

    void StartRestoreEnergyOnNewDay();
    void RestoreEnergyOnNewDay();
    void RestoreAndRestart();

private:
    Task<> RestoreOnTime(TimeSpan timeToNextDay);

    DepthSecretsEnergyRepository& _energy;
    const MyDtTime& _time;
    CancelSource _waiting;
};

// Refills the energy step by step. While the game runs it counts the time of the frames, and after a pause it asks the
// clock.
class DepthSecretsEnergyController : public Component, public IDepthSecretsEnergyTimerController
{
public:
    void Construct(GlobalEventManager& events);

    Event<> Initialized;
    bool IsInitialized() const { return _isInitialized; }

    int TotalSeconds() const override { return int(_currentTime); }
    // False after the last level of the dive, where nobody waits for energy. It still grows, because the dives of all
    // languages share it.
    bool IsUpdateTimer() const override;
    void ForceUpdate() override { UpdateTimerState(false); }

    void OnCreate() override;
    void OnUpdate(float seconds) override;
    void OnPause(bool isPaused) override;

private:
    void OnRemoteDataFetched();
    void InitializeTimer();
    void InitializeTimerState();
    // Returns how much of the current step has passed.
    TimeSpan RestoreEnergyWhilePause(DateTime lastSavedTime);
    bool ChangeEnergyOnTime(DateTime refillTime);
    void UpdateTimerState(bool isUpdateTime);
    void SetIsUpdated(bool value, bool isSetTimerInitialTime);
    void EnergyRepositoryOnEnergyChanged(int delta);
    void EnergyRestoreOnNewDayControllerOnRestored();
    void UpdateDiveNotificationProvider();

    Service<DepthSecretsEnergyRepository> _energy;
    Service<DepthSecretsEnergyRestoreOnNewDayController> _newDay;
    Service<DiveNotificationProvider> _badge;
    Service<NavBarController> _navBar;
    Service<PlayerSettings> _player;
    Service<DepthSecretsProgressService> _progress;
    Service<DepthSecretsPlayerSettings> _settings;
    Service<const DepthSecretsRemoteConfig> _config;
    Service<const MyDtTime> _time;
    // The length of a step, and what is left of the current one, in seconds.
    float _coolDownTime = 0;
    float _currentTime = 0;
    int _addEnergyOnTime = 0;
    bool _isConfigApplied = false;
    bool _isUpdateTimer = false;
    bool _isInitialized = false;
};
