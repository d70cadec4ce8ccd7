#pragma once

#include <exception>
#include <functional>
#include <list>
#include <memory>

// Ends a task that was cancelled. This is not an error and is never logged.
class TaskCancelled : public std::exception
{
public:
    const char* what() const noexcept override { return "cancelled"; }
};

// Tells whether and when its CancelSource is cancelled. A default token never is.
class CancelToken
{
public:
    // Unregisters the function when it is destroyed.
    class Registration
    {
    public:
        Registration() = default;
        Registration(Registration&& other) noexcept = default;
        Registration& operator=(Registration&& other) noexcept;
        ~Registration() { Remove(); }
        void Remove();

    private:
        friend class CancelToken;
        std::weak_ptr<struct CancelState> _state;
        std::shared_ptr<std::function<void()>> _function;
    };

    CancelToken() = default;

    bool IsCancelled() const;
    void ThrowIfCancelled() const;

    // The function runs inside CancelSource::Cancel, or at once when that has already happened.
    [[nodiscard]] Registration Register(std::function<void()> function) const;

private:
    friend class CancelSource;
    std::shared_ptr<struct CancelState> _state;
};

// Cancels everything that waits with its token.
class CancelSource
{
public:
    CancelSource();
    // Its tokens are also cancelled when the linked token is, even if this source no longer exists.
    explicit CancelSource(const CancelToken& linked);

    CancelToken Token() const { return _token; }
    bool IsCancelled() const { return _token.IsCancelled(); }
    void Cancel();

private:
    CancelToken _token;
};
