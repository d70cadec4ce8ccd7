#pragma once

#include <atomic>
#include <exception>
#include <optional>
#include <type_traits>

// Carries the result of some work from one thread to another.
template <class T>
class WorkerJob
{
public:
    template <class Function>
    void Do(Function& function)
    {
        try
        {
            if constexpr (std::is_void_v<T>)
                function();
            else
                _result.emplace(function());
        }
        catch (...)
        {
            _error = std::current_exception();
        }
        _isDone = true;
    }

    bool IsDone() const { return _isDone; }

    // Throws what the work threw.
    T TakeResult()
    {
        if (_error)
            std::rethrow_exception(_error);
        if constexpr (!std::is_void_v<T>)
            return std::move(*_result);
    }

private:
    std::optional<std::conditional_t<std::is_void_v<T>, char, T>> _result;
    std::exception_ptr _error;
    std::atomic<bool> _isDone = false;
};
