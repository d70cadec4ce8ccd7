#pragma once

#include "game/levels/EventMechanicType.h"
#include "kit/config/documents/JsonConfig.h"

class EventMachineController;
class PlayerSettings;

// Which events are teased while they are locked, and from which level on.
struct EventSpoilersConfig
{
    struct Mechanic
    {
        bool IsSpoilerEnabled = false;

        void Fields(Archive& a) { a("isSpoilerEnabled", IsSpoilerEnabled); }
    };

    int SpoilersUnlockLevel = 0;
    OrderedMap<std::string, Mechanic> Mechanics;

    void Fields(Archive& a)
    {
        a("SpoilersUnlockLevel", SpoilersUnlockLevel);
        a("Mechanics", Mechanics);
    }
};

class EventSpoilersRemoteConfig : public JsonConfig<EventSpoilersConfig>
{
public:
    EventSpoilersRemoteConfig() : JsonConfig("event_spoilers_config") {}
};

class EventMachineSpoilersProvider : public Object
{
public:
    EventMachineSpoilersProvider(
        const EventMachineController& machine, const EventSpoilersRemoteConfig& config, const PlayerSettings& player)
        : _machine(machine),
          _config(config),
          _player(player)
    {
    }

    // The event of this type that could start now if the player had already reached the level that unlocks it.
    std::optional<EventMachineMechanicType> TryGetLockedEvent(EventMechanicType type, int unlockedLevelId) const;

private:
    const EventMachineController& _machine;
    const EventSpoilersRemoteConfig& _config;
    const PlayerSettings& _player;
};
