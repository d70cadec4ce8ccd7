#pragma once

#include "base/tasks/Task.h"

// One action, with or without a payload. An action on the mediation service ends as soon as it is handed over; the
// service's answer arrives through a handler.
template <class... Payload>
class ICommandVoid : public Object
{
public:
    virtual Task<> Execute(Payload... payload, CancelToken token) = 0;
};
