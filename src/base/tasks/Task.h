#pragma once

#include "base/objects/Object.h"
#include "base/tasks/TaskFrame.h"
#include "base/tasks/TaskState.h"

#include <coroutine>
#include <stdexcept>
#include <string_view>
#include <utility>

// Work that takes several frames, written from top to bottom.
//
//     Task<> Dialog::Load(std::string word)
//     {
//         const auto meaning = co_await _meanings.Find(word);
//         _text->SetText(meaning);
//     }
//
// The body runs at once up to its first wait, and continues inside the call that ends the wait. The task of a method
// ends with its object. A task whose result is dropped keeps running, and its errors are logged. Main thread only.
template <class T = void>
class Task
{
public:
    using Value = typename TaskResult<T>::Value;

    // A task that never ends, for members that are set later.
    Task() : _state(std::make_shared<TaskResult<T>>()) {}
    explicit Task(std::shared_ptr<TaskResult<T>> state) : _state(std::move(state)) {}

    // A task that is done already.
    static Task From(Value value = {})
    {
        Task task;
        task._state->EndWith(std::move(value));
        return task;
    }

    bool IsEnded() const { return _state->IsEnded(); }
    TaskStatus Status() const { return _state->Status(); }

    // The value of a task that is done; throws what the task threw.
    Value Result() const
    {
        _state->ThrowIfFailed();
        if (!_state->Result())
            throw std::logic_error("the task has not ended yet");
        return *_state->Result();
    }

    // A task that ends with this one, or as soon as the token is cancelled; the work itself then continues.
    Task With(const CancelToken& token) const
    {
        auto relay = std::make_shared<Relay>(_state);
        relay->Registration = token.Register(
            [waiting = std::weak_ptr<Relay>(relay)]
            {
                if (const auto target = waiting.lock())
                    target->End(TaskStatus::Cancelled);
            });
        relay->Start();
        return Task(relay);
    }

    class Awaiter;

    const std::shared_ptr<TaskResult<T>>& State() const { return _state; }

private:
    // Ends in the same way as its source, unless it was cancelled before.
    class Relay : public TaskResult<T>, TaskWaiter
    {
    public:
        explicit Relay(std::shared_ptr<TaskResult<T>> source) : _source(std::move(source)) {}

        void Start()
        {
            if (this->IsEnded())
                return;
            if (_source->IsEnded())
                return OnTaskEnd();
            _source->Add(*this);
        }

        CancelToken::Registration Registration;

    private:
        void OnTaskEnd() override
        {
            const auto self = this->shared_from_this();
            if (this->IsEnded())
                return;
            if (_source->Status() == TaskStatus::Done)
                this->EndWith(*_source->Result());
            else
                this->End(_source->Status(), _source->TakeError());
        }

        std::shared_ptr<TaskResult<T>> _source;
    };

    std::shared_ptr<TaskResult<T>> _state;
};

// One coroutine that waits for one task.
template <class T>
class Task<T>::Awaiter : TaskWaiter
{
public:
    Awaiter(TaskFrame& frame, std::shared_ptr<TaskResult<T>> state) : _frame(frame), _state(std::move(state)) {}

    // When the object of the body is gone, the body must end here, even if there is nothing to wait for.
    bool await_ready() const { return _state->IsEnded() && !_frame.IsAbandoned(); }

    void await_suspend(std::coroutine_handle<>)
    {
        _state->Add(*this);
        _frame.Pause();
    }

    T await_resume()
    {
        _state->ThrowIfFailed();
        if constexpr (!std::is_void_v<T>)
            return *_state->Result();
    }

private:
    void OnTaskEnd() override { _frame.Resume(); }

    TaskFrame& _frame;
    std::shared_ptr<TaskResult<T>> _state;
};

template <class T>
class TaskPromiseBase : public TaskFrame
{
public:
    Task<T> get_return_object() { return Task<T>(_state); }
    std::suspend_never initial_suspend() const noexcept { return {}; }

    template <class Awaited>
    auto await_transform(const Task<Awaited>& task)
    {
        return typename Task<Awaited>::Awaiter(*this, task.State());
    }

    void unhandled_exception() { _error = std::current_exception(); }

    // Frees the frame before the waiting tasks continue, so that they find everything released.
    struct FinalAwaiter
    {
        bool await_ready() const noexcept { return false; }

        template <class Promise>
        void await_suspend(std::coroutine_handle<Promise> handle) const noexcept
        {
            const auto state = std::move(handle.promise()._state);
            const auto error = std::move(handle.promise()._error);
            handle.destroy();
            if (error)
                state->EndWithError(error);
            else
                state->End(TaskStatus::Done);
        }

        void await_resume() const noexcept {}
    };

    FinalAwaiter final_suspend() noexcept { return {}; }

    // When the object of a task is destroyed, whoever waits for the task sees it as cancelled.
    ~TaskPromiseBase()
    {
        if (const auto state = std::move(_state))
            state->End(TaskStatus::Cancelled);
    }

protected:
    std::shared_ptr<TaskResult<T>> _state = std::make_shared<TaskResult<T>>();
    std::exception_ptr _error;
};

template <class T>
class TaskPromiseResult : public TaskPromiseBase<T>
{
public:
    template <class From>
    void return_value(From&& value)
    {
        this->_state->Slot().emplace(std::forward<From>(value));
    }
};

template <>
class TaskPromiseResult<void> : public TaskPromiseBase<void>
{
public:
    void return_void() { _state->Slot().emplace(); }
};

// Which parameters a task may have: its body outlives the call, so it needs its own copies. The only references allowed
// are those to Objects and to lambdas without captures.
template <class Parameter>
constexpr bool IsSafeTaskParameter =
    std::is_reference_v<Parameter>
        ? std::is_base_of_v<Object, std::remove_cvref_t<Parameter>> || std::is_empty_v<std::remove_cvref_t<Parameter>>
        : !std::is_same_v<std::remove_cvref_t<Parameter>, std::string_view>;

template <class T, class... Parameters>
class TaskPromise : public TaskPromiseResult<T>
{
public:
    TaskPromise(const std::remove_reference_t<Parameters>&... parameters)
    {
        static_assert(
            (IsSafeTaskParameter<Parameters> && ...),
            "a task takes its parameters by value: no const X&, no string_view, no capturing lambda");
        this->SetHandle(std::coroutine_handle<TaskPromise>::from_promise(*this));
        SetOwnerFrom(parameters...);
    }

private:
    void SetOwnerFrom() {}

    template <class First, class... Others>
    void SetOwnerFrom(const First& first, const Others&...)
    {
        if constexpr (std::is_base_of_v<Object, First>)
            this->SetOwner(first);
    }
};

template <class T, class... Parameters>
struct std::coroutine_traits<Task<T>, Parameters...>
{
    using promise_type = TaskPromise<T, Parameters...>;
};
