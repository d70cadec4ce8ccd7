#pragma once

#include <string>

namespace Bi
{
// Notified of every event that the client has accepted, with the sender's name for it and the whole record.
class IEventReceiveHandler
{
public:
    virtual ~IEventReceiveHandler() = default;
    virtual void HandleReceiveEvent(const std::string& eventName, const std::string& eventJson) = 0;
};
}
