#include "game/store/activities/StoreActivitiesController.h"

#include "game/levels/unlocking/GameElements.h"
#include "game/store/activities/StoreActivitiesRewardsGenerator.h"
#include "kit/config/gates/SoftLaunchController.h"

StoreActivitiesController::StoreActivitiesController(
    const StoreActivitiesBlockRemoteConfig& config, StoreActivitiesRewardsGenerator& generator,
    StoreActivitiesPlayerSettings& settings, const SoftLaunchController& gates, const GameElements& elements,
    const RealTimeTimerFactory& timers, const MyDtTime& time)
    : _config(config),
      _generator(generator),
      _settings(settings),
      _gates(gates),
      _elements(elements),
      _time(time),
      _timer(timers.NewTimer("StoreActivities"))
{
    _timer->OnTimerEnd.Add(this, &StoreActivitiesController::ResetSlots);
    // Ignores saved slots that are unreadable, or whose timer is not running: those would never be replaced.
    ActivitiesSlotsData stored = settings.StoreActivitiesData;
    if (!stored.BaseSlotsData.empty() && _timer->IsUpdateTimer())
        _slots = std::make_shared<ActivitiesSlotsData>(std::move(stored));
}

bool StoreActivitiesController::IsUnlocked() const
{
    return _gates.IsUnlocked(SoftLaunchMechanicType::ActivitiesBlock) &&
           _elements.IsReached(UnLockElementType::ActivitiesBlock);
}

const StoreActivitiesController::SlotSet& StoreActivitiesController::Slots()
{
    if (!_slots)
        ResetSlots();
    return _slots;
}

void StoreActivitiesController::ResetSlots()
{
    const StoreActivitiesBlockConfig& config = _config.GetConfigData();
    _timer->StopTimer();
    _timer->StartTimer(_time.UtcNow(), TimeSpan::FromHours(config.Timer));
    _slots = std::make_shared<ActivitiesSlotsData>(_generator.GenerateSlotsData(config));
    SaveSlots(_slots);
    OnDataSet(_slots);
}

void StoreActivitiesController::SaveSlots(const SlotSet& slots)
{
    if (IsSlotsRelevant(slots))
        _settings.StoreActivitiesData = *slots;
}
