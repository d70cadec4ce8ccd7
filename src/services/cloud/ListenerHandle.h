#pragma once

#include <memory>

// Keeps a listener connected. Deliveries end as soon as this object is destroyed or stopped.
class [[nodiscard]] ListenerHandle
{
public:
    ListenerHandle() = default;
    // The sender must keep only a weak pointer to the listener.
    explicit ListenerHandle(std::shared_ptr<void> listener) : _listener(std::move(listener)) {}
    ListenerHandle(ListenerHandle&&) = default;
    ListenerHandle& operator=(ListenerHandle&&) = default;

    void Stop() { _listener.reset(); }
    explicit operator bool() const { return _listener != nullptr; }

private:
    std::shared_ptr<void> _listener;
};
