#pragma once

#include "base/container/Container.h"
#include "game/store/activities/ActivitiesSlotsData.h"
#include "kit/player/Saved.h"
#include "kit/time/timers/RealTimeTimerController.h"

class GameElements;
class SoftLaunchController;
class StoreActivitiesRewardsGenerator;

class StoreActivitiesPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<ActivitiesSlotsData> StoreActivitiesData{this, "_ActivitiesData"};
};

// Keeps the slots of the current period and generates new ones when it is over. A newer document takes effect only
// then.
class StoreActivitiesController : public Object, public ITickable
{
public:
    using SlotSet = std::shared_ptr<ActivitiesSlotsData>;

    StoreActivitiesController(
        const StoreActivitiesBlockRemoteConfig& config, StoreActivitiesRewardsGenerator& generator,
        StoreActivitiesPlayerSettings& settings, const SoftLaunchController& gates, const GameElements& elements,
        const RealTimeTimerFactory& timers, const MyDtTime& time);

    // Raised when a new set of slots has been generated.
    Event<SlotSet> OnDataSet;

    bool IsUnlocked() const;
    // Generates the first set if there is none yet.
    const SlotSet& Slots();
    // Generates new slots and starts a new period.
    void ResetSlots();
    bool IsSlotsRelevant(const SlotSet& slots) const { return slots == _slots; }
    // Call this after a slot was used. Does nothing for a set whose period is over.
    void SaveSlots(const SlotSet& slots);

    RealTimeTimerController& TimerController() const { return *_timer; }
    void Tick() override { _timer->UpdateTimer(); }

private:
    const StoreActivitiesBlockRemoteConfig& _config;
    StoreActivitiesRewardsGenerator& _generator;
    StoreActivitiesPlayerSettings& _settings;
    const SoftLaunchController& _gates;
    const GameElements& _elements;
    const MyDtTime& _time;
    const std::unique_ptr<RealTimeTimerController> _timer;
    SlotSet _slots;
};
