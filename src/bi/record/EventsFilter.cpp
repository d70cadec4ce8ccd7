#include "bi/record/EventsFilter.h"

#include "bi/BiSettings.h"
#include "bi/IInternalLogger.h"

#include <algorithm>

namespace Bi
{
std::optional<std::string> EventsFilter::IsNeedSendEvent(const std::string& eventName) const
{
    const BiConfig& config = _settings.Config;
    if (std::ranges::find(config.EventList, eventName) != config.EventList.end())
        return eventName;
    if (const std::string* otherName = config.EventMap.Find(eventName))
        return *otherName;
    _logger.Log(LogTag::System, "Event " + eventName + " was rejected by filters");
    return std::nullopt;
}
}
