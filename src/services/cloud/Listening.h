#pragma once

#include <memory>

// Deliveries go on while somebody holds this, and end with it at once.
class [[nodiscard]] Listening
{
public:
    Listening() = default;
    // Whoever delivers keeps only a weak pointer to the listener.
    explicit Listening(std::shared_ptr<void> listener) : _listener(std::move(listener)) {}
    Listening(Listening&&) = default;
    Listening& operator=(Listening&&) = default;

    void Stop() { _listener.reset(); }
    explicit operator bool() const { return _listener != nullptr; }

private:
    std::shared_ptr<void> _listener;
};
