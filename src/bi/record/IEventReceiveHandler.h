#pragma once

#include <string>

namespace Bi
{
// Hears of every event that the client has accepted, under the name that its sender gave it, with the whole record.
class IEventReceiveHandler
{
public:
    virtual ~IEventReceiveHandler() = default;
    virtual void HandleReceiveEvent(const std::string& eventName, const std::string& eventJson) = 0;
};
}
