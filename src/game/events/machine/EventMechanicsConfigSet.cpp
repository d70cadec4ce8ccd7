#include "game/events/machine/EventMechanicsConfigSet.h"

#include "kit/config/documents/RemoteConfigJsonHelper.h"
#include "kit/player/PlayerSettings.h"

EventMechanicsRemoteConfig::Record EventMechanicsRemoteConfig::GetConfigObject(const Json& config) const
{
    return {RemoteConfigJsonHelper::DeserialiseToDictionary<EventMechanicType, EventMechanicConfig>(config)};
}

const EventMechanicConfigs& EventMechanicsRemoteConfig::GetConfigSet() const
{
    static const EventMechanicConfigs none;
    return GetConfigData().empty() ? none : GetConfigData().front();
}

const EventMechanicConfig& EventMechanicsConfigSet::GetModel(EventMechanicType type) const
{
    static const EventMechanicConfig never{.MinUnlockedLevelId = -1, .TutorialPriority = -1};
    const EventMechanicConfig* model = Models().Find(type);
    return model ? *model : never;
}

EventMechanicType EventMechanicsConfigSet::GetEventMechanicByLevelIds(int fullLevelId) const
{
    for (const auto& [type, model] : Models())
        if (std::ranges::count(model.PositiveLevelIds, fullLevelId) > 0)
            return type;
    return EventMechanicType::None;
}

bool EventMechanicsConfigSet::IsNegativeLevel(EventMechanicType type, int fullLevelId) const
{
    return std::ranges::count(GetModel(type).NegativeLevelIds, fullLevelId) > 0;
}

bool EventMechanicsConfigSet::IsEventMechanicUnlocked(EventMechanicType type) const
{
    const int level = GetModel(type).MinUnlockedLevelId;
    return level >= 0 && _player.TotalLevelId >= level;
}
