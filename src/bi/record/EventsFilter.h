#pragma once

#include <optional>
#include <string>

namespace Bi
{
class BiSettings;
class IInternalLogger;

// Lets through the events that the present configuration names.
class EventsFilter
{
public:
    EventsFilter(const BiSettings& settings, IInternalLogger& internalLogger)
        : _settings(settings),
          _logger(internalLogger)
    {
    }

    // The name under which the event is sent; nothing when it is refused.
    std::optional<std::string> IsNeedSendEvent(const std::string& eventName) const;

private:
    const BiSettings& _settings;
    IInternalLogger& _logger;
};
}
