#pragma once

#include "base/enums/Enum.h"
#include "base/tasks/Task.h"

#include <string>

namespace Bi
{
// After a ConnectionError the events are sent again later; after an UndefinedException they are dropped.
ENUM(RequestStatusCode, Success = 0, ConnectionError = 1, UndefinedException = 2)

struct RequestResultInfo
{
    static constexpr int SuccessCode = 201;
    static constexpr int UnknownCode = -1;

    RequestStatusCode StatusCode = RequestStatusCode::ConnectionError;
    int ResponseCode = UnknownCode;

    std::string ToString() const;
};

// Sends one record, or an array of them, to the server.
class ISendEventService
{
public:
    virtual ~ISendEventService() = default;
    virtual Task<RequestResultInfo> SendEvent(std::string eventJson) = 0;
};
}
