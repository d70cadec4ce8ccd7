#pragma once

#include <memory>

// Keeps a listener connected. Deliveries end as soon as this object is destroyed or stopped.
class [[nodiscard]] Listening
{
public:
    Listening() = default;
    // The sender must keep only a weak pointer to the listener.
    explicit Listening(std::shared_ptr<void> listener) : _listener(std::move(listener)) {}
    Listening(Listening&&) = default;
    Listening& operator=(Listening&&) = default;

    void Stop() { _listener.reset(); }
    explicit operator bool() const { return _listener != nullptr; }

private:
    std::shared_ptr<void> _listener;
};
