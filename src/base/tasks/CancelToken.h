#pragma once

#include <exception>
#include <functional>
#include <list>
#include <memory>

// The end of a task that was called off: no fault, and never logged.
class TaskCancelled : public std::exception
{
public:
    const char* what() const noexcept override { return "cancelled"; }
};

// Hears when its CancelSource gives up. A default token never does.
class CancelToken
{
public:
    // Takes the function out again when it is destroyed.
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

// Calls off whatever waits with its token.
class CancelSource
{
public:
    CancelSource();
    // Its tokens are cancelled together with another one, too, also when the source has gone.
    explicit CancelSource(const CancelToken& linked);

    CancelToken Token() const { return _token; }
    bool IsCancelled() const { return _token.IsCancelled(); }
    void Cancel();

private:
    CancelToken _token;
};
