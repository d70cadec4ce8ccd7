#include "game/events/buttons/EventMachineSpoilersProvider.h"

#include "game/events/machine/EventMachineController.h"
#include "game/events/machine/EventMachineMapper.h"
#include "kit/player/PlayerSettings.h"

std::optional<EventMachineMechanicType> EventMachineSpoilersProvider::TryGetLockedEvent(
    EventMechanicType type, int unlockedLevelId) const
{
    const EventSpoilersConfig& config = _config.GetConfigData();
    const int total = _player.TotalLevelId;
    const auto* mechanic = config.Mechanics.Find(EnumName(type));
    if (total >= unlockedLevelId || total < config.SpoilersUnlockLevel || !mechanic || !mechanic->IsSpoilerEnabled)
        return {};
    for (const EventMachineMechanicType machineType : EventMachineMapper::MapToEventMachineMechanicType(type))
        if (_machine.IsEventAvailable(machineType))
            return machineType;
    return {};
}
