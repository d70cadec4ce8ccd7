#include "base/events/TypedEventBus.h"

void TypedEventBus::Dispose()
{
    _isDisposed = true;
    _subscribers.clear();
    _queue.clear();
}

bool TypedEventBus::Enqueue(std::function<void()> delivery)
{
    if (_isDisposed)
        return false;
    _queue.push_back(std::move(delivery));
    if (std::exchange(_isDelivering, true))
        return false;
    while (!_queue.empty())
    {
        const std::function<void()> next = std::move(_queue.front());
        _queue.pop_front();
        next();
    }
    _isDelivering = false;
    return true;
}
