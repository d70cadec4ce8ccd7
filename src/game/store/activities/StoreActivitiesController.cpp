#include "game/store/activities/StoreActivitiesController.h"

#include "game/levels/unlocking/UnLockerConfig.h"
#include "game/store/activities/StoreActivitiesRewardsGenerator.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/timers/LongestTimer.h"

StoreActivitiesController::StoreActivitiesController(
    const StoreActivitiesBlockRemoteConfig& config, StoreActivitiesRewardsGenerator& generator,
    StoreActivitiesPlayerSettings& settings, PlayerSettings& player, const SoftLaunchController& gates,
    const GameElementsUnlockRemoteConfig& unlocking, const RealTimeTimerFactory& timers, const MyDtTime& time)
    : _config(config),
      _generator(generator),
      _settings(settings),
      _player(player),
      _gates(gates),
      _unlocking(unlocking),
      _time(time),
      _timer(timers.NewTimer("StoreActivities"))
{
    _timer->OnTimerEnd.Add(this, &StoreActivitiesController::ResetSlots);
    // A set that cannot be read has no slots; one without its timer would stay for ever.
    ActivitiesSlotsData stored = settings.StoreActivitiesData;
    if (!stored.BaseSlotsData.empty() && _timer->IsUpdateTimer())
        _slots = std::make_shared<ActivitiesSlotsData>(std::move(stored));
}

bool StoreActivitiesController::IsUnlocked() const
{
    const UnLockerConfig* unlocking = _unlocking.Find(UnLockElementType::ActivitiesBlock);
    return _gates.IsUnlocked(SoftLaunchMechanicType::ActivitiesBlock) && unlocking &&
           _player.TotalLevelId >= unlocking->UnLockedShow;
}

const StoreActivitiesController::Set& StoreActivitiesController::Slots()
{
    if (!_slots)
        ResetSlots();
    return _slots;
}

void StoreActivitiesController::ResetSlots()
{
    const StoreActivitiesBlockConfig& config = _config.GetConfigData();
    _timer->StopTimer();
    // A period of no length would refill the free slots in every frame.
    _timer->StartTimer(_time.UtcNow(), TimeSpan::FromHours(std::clamp(config.Timer, 1, LongestTimerHours)));
    _slots = std::make_shared<ActivitiesSlotsData>(_generator.GenerateSlotsData(config));
    SaveSlots(_slots);
    OnDataSet(_slots);
}

void StoreActivitiesController::SaveSlots(const Set& slots)
{
    if (IsSlotsRelevant(slots))
        _settings.StoreActivitiesData = *slots;
}
