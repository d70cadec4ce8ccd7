#pragma once

#include <optional>
#include <string>

namespace Bi
{
class BiSettings;
class IInternalLogger;

// Accepts only the events that the current configuration lists.
class EventsFilter
{
public:
    EventsFilter(const BiSettings& settings, IInternalLogger& internalLogger)
        : _settings(settings),
          _logger(internalLogger)
    {
    }

    // Returns the name under which the event is sent, or nothing if the event is rejected.
    std::optional<std::string> IsNeedSendEvent(const std::string& eventName) const;

private:
    const BiSettings& _settings;
    IInternalLogger& _logger;
};
}
