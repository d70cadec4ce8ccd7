#pragma once

#include "bi/record/IEventReceiveHandler.h"

#include <vector>

namespace Bi
{
// Passes each event to several handlers, in the order in which they were added.
class EventReceiveHandlersAggregator : public IEventReceiveHandler
{
public:
    void AddHandler(IEventReceiveHandler& handler) { _handlers.push_back(&handler); }

    void HandleReceiveEvent(const std::string& eventName, const std::string& eventJson) override
    {
        for (size_t i = 0; i < _handlers.size(); ++i)
            _handlers[i]->HandleReceiveEvent(eventName, eventJson);
    }

private:
    std::vector<IEventReceiveHandler*> _handlers;
};
}
