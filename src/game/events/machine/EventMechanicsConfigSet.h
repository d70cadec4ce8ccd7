#pragma once

#include "game/levels/EventMechanicType.h"
#include "kit/config/documents/JsonConfig.h"

class PlayerSettings;

// When an event or an item on letters unlocks, and how often it appears. Levels are given as the number of levels that
// the player has completed.
struct EventMechanicConfig
{
    // Never unlocks if negative.
    int MinUnlockedLevelId = 0;
    int PeriodicityOfLevels = 0;
    // The lowest comes first.
    int Priority = 0;
    int CoinValue = 0;
    // -1 means that there is no tutorial.
    int TutorialPriority = 0;
    // Levels that are reserved for it, and levels on which it never comes.
    std::vector<int> PositiveLevelIds;
    std::vector<int> NegativeLevelIds;

    void Check() const { RefuseIf(CoinValue < 0, "\"coin_value\" takes coins"); }

    void Fields(Archive& a)
    {
        a("min_unlocked_level_id", MinUnlockedLevelId);
        a("periodicity_of_levels", PeriodicityOfLevels);
        a("priority", Priority);
        a("coin_value", CoinValue);
        a("tutorial_priority", TutorialPriority);
        a("positive_level_ids", PositiveLevelIds);
        a("negative_level_ids", NegativeLevelIds);
    }
};

using EventMechanicConfigs = OrderedMap<EventMechanicType, EventMechanicConfig>;

// The document is a list of objects. Their members are merged into one map.
class EventMechanicsRemoteConfig : public JsonConfig<std::vector<EventMechanicConfigs>>
{
public:
    EventMechanicsRemoteConfig() : JsonConfig("event_mechanics_config") {}

    Record GetConfigObject(const Json& config) const override;
    void Check(const Record& mechanics) const override
    {
        RefuseIf(mechanics.front().IsEmpty(), "there would be no events");
    }
    const EventMechanicConfigs& GetConfigSet() const;
};

// Reads the newest configuration. Types that are missing there stay locked.
class EventMechanicsConfigSet : public Object
{
public:
    EventMechanicsConfigSet(const EventMechanicsRemoteConfig& config, const PlayerSettings& player)
        : _config(config),
          _player(player)
    {
    }

    // In the order of the document.
    const EventMechanicConfigs& Models() const { return _config.GetConfigSet(); }
    const EventMechanicConfig& GetModel(EventMechanicType type) const;
    // The first one for which the level is reserved, or None.
    EventMechanicType GetEventMechanicByLevelIds(int fullLevelId) const;
    bool IsNegativeLevel(EventMechanicType type, int fullLevelId) const;
    bool IsEventMechanicUnlocked(EventMechanicType type) const;

private:
    const EventMechanicsRemoteConfig& _config;
    const PlayerSettings& _player;
};
