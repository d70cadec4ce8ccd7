#pragma once

#include "base/container/TypeId.h"
#include "base/errors/Errors.h"
#include "base/tasks/CompletionSource.h"
#include "base/tasks/WhenAny.h"

#include <optional>
#include <string>

// Something to wait for, usually one callback of the mediation service.
template <class T>
class IHandler : public Object
{
public:
    virtual Task<T> AwaitResult(CancelToken token) = 0;
    // Stops listening.
    virtual void Dispose() = 0;
};

template <class T>
using HandlerPtr = std::unique_ptr<IHandler<T>>;

// Passes the next callback to whoever awaits it. A callback that nobody awaits is lost.
template <class T>
class EventHandler : public IHandler<T>
{
public:
    // When the caller continues, the handler is free again, so the caller may immediately await the next callback.
    Task<T> AwaitResult(CancelToken token) override
    {
        const CompletionSource<T> source;
        if (_source && !_source->IsEnded())
        {
            const std::string message = "EventHandler is already awaiting a result of type ";
            source.SetError(std::make_exception_ptr(InvalidState(message + std::string(TypeName<T>()))));
            return source.GetTask();
        }
        _source = source;
        _registration = token.Register([source] { source.SetCancelled(); });
        return source.GetTask();
    }

protected:
    // The waiting code may destroy this handler, so no member may be used after this call.
    void OnEvent(T data)
    {
        _registration.Remove();
        if (const auto source = std::exchange(_source, std::nullopt))
            source->SetResult(std::move(data));
    }

private:
    std::optional<CompletionSource<T>> _source;
    CancelToken::Registration _registration;
};

// One result that the library sets itself and any number of callers can await. Cancelling one caller's token cancels
// the wait for all of them.
template <class T>
class AsyncTaskCompletionSourceHandler : public IHandler<T>
{
public:
    Task<T> AwaitResult(CancelToken token) override
    {
        if (!_result.IsEnded())
            _registrations.push_back(token.Register([result = _result] { result.SetCancelled(); }));
        return _result.GetTask();
    }

    // The first result wins.
    void EnsureResult(T result) { CompletionSource<T>(_result).SetResult(std::move(result)); }
    void Dispose() override { CompletionSource<T>(_result).SetCancelled(); }

private:
    CompletionSource<T> _result;
    std::vector<CancelToken::Registration> _registrations;
};

// Returns the result of whichever handler completes first, and cancels the waits for the others.
template <class T>
class AnyTaskCompleteHandler : public IHandler<T>
{
public:
    template <class... Handlers>
    explicit AnyTaskCompleteHandler(std::unique_ptr<Handlers>... handlers)
    {
        (_awaiters.push_back(std::move(handlers)), ...);
    }

    ~AnyTaskCompleteHandler() override { this->Retire(); }

    Task<T> AwaitResult(CancelToken token) override
    {
        CancelSource race(token);
        _race = race;
        std::vector<Task<T>> waits;
        for (const HandlerPtr<T>& awaiter : _awaiters)
            waits.push_back(awaiter->AwaitResult(race.Token()));
        const Task<T> winner = waits[co_await WhenAny(waits)];
        if (winner.Status() != TaskStatus::Failed)
            race.Cancel();
        co_return winner.Result();
    }

    void Dispose() override
    {
        _race.Cancel();
        for (const HandlerPtr<T>& awaiter : _awaiters)
            awaiter->Dispose();
    }

private:
    std::vector<HandlerPtr<T>> _awaiters;
    CancelSource _race;
};

// Waits for another handler and turns its result into a T.
template <class From, class T>
class ConvertingHandler : public IHandler<T>
{
public:
    using Converter = T (*)(const From&);

    ConvertingHandler(HandlerPtr<From> awaiter, Converter converter) : _awaiter(std::move(awaiter)), _convert(converter)
    {
    }

    Task<T> AwaitResult(CancelToken token) override { co_return _convert(co_await _awaiter->AwaitResult(token)); }
    void Dispose() override { _awaiter->Dispose(); }

private:
    HandlerPtr<From> _awaiter;
    Converter _convert;
};

// Starts several tasks at once, with one token. The first to end gives the result and cancels the others.
template <class T>
class AsyncTaskWhenAnyAwaiter : public Object
{
public:
    using Flow = std::function<Task<T>(CancelToken)>;

    AsyncTaskWhenAnyAwaiter(CancelSource source, const std::vector<Flow>& flows) : _source(std::move(source))
    {
        for (const Flow& flow : flows)
            _tasks.push_back(flow(_source.Token()));
    }

    Task<T> WhenAny()
    {
        const Task<T> winner = _tasks[co_await ::WhenAny(_tasks)];
        if (winner.Status() != TaskStatus::Failed)
            Dispose();
        co_return winner.Result();
    }

    void Dispose() { _source.Cancel(); }

private:
    CancelSource _source;
    std::vector<Task<T>> _tasks;
};
