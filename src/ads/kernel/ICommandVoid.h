#pragma once

#include "base/tasks/Task.h"

// One action, with a payload or without. The task of an action on the mediation service ends when it is handed over;
// what the service answers comes through a handler.
template <class... Payload>
class ICommandVoid : public Object
{
public:
    virtual Task<> Execute(Payload... payload, CancelToken token) = 0;
};
