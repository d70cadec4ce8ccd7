#pragma once

#include "ads/kernel/Handlers.h"
#include "ads/kernel/ICommandVoid.h"

#include <functional>

class AdWorld;

// The timed waits of the ad library. Each checks its time and its token once a frame, before everything else.
// Destroying a command may end its wait, so keep the command: co_await TimeoutCommandVoid(world, 5).Execute(token).

// Waits in real time, which also passes behind an ad and in the background. A time of 0 or less ends immediately.
class TimeoutCommandVoid : public ICommandVoid<>
{
public:
    TimeoutCommandVoid(AdWorld& world, double timeout) : _world(world), _timeout(timeout) {}
    Task<> Execute(CancelToken token) override;

private:
    AdWorld& _world;
    double _timeout;
};

// Waits in play time, which stops while the game is paused or out of focus. A time of 0 lasts until the next check.
class PlayTimeTimeoutCommandVoid : public ICommandVoid<>
{
public:
    PlayTimeTimeoutCommandVoid(AdWorld& world, double timeout) : _world(world), _timeout(timeout) {}
    Task<> Execute(CancelToken token) override;

private:
    AdWorld& _world;
    double _timeout;
};

// Returns a value when the time is over; immediately if the time is 0 or less.
template <class T, class Command = TimeoutCommandVoid>
class TimeoutCommand : public Object
{
public:
    TimeoutCommand(AdWorld& world, double timeout, std::function<T()> creator)
        : _wait(world, timeout),
          _timeout(timeout),
          _creator(std::move(creator))
    {
    }

    Task<T> Execute(CancelToken token)
    {
        if (_timeout > 0)
            co_await _wait.Execute(token);
        co_return _creator();
    }

private:
    Command _wait;
    double _timeout;
    std::function<T()> _creator;
};

template <class T>
using PlayTimeTimeoutCommand = TimeoutCommand<T, PlayTimeTimeoutCommandVoid>;

// Returns the given result once the limit has passed, in play time. A limit of 0 or less means no limit.
template <class T>
class NoResultTimeoutHandler : public IHandler<T>
{
public:
    NoResultTimeoutHandler(AdWorld& world, double limit, T result)
        : _timeout(world, limit, [result] { return result; }),
          _hasLimit(limit > 0)
    {
    }

    Task<T> AwaitResult(CancelToken token) override
    {
        _waiting = CancelSource(token);
        return _hasLimit ? _timeout.Execute(_waiting.Token()) : Task<T>().With(_waiting.Token());
    }

    void Dispose() override { _waiting.Cancel(); }

private:
    PlayTimeTimeoutCommand<T> _timeout;
    bool _hasLimit;
    CancelSource _waiting;
};
