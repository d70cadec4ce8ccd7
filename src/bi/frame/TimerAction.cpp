#include "bi/frame/TimerAction.h"

#include "base/errors/Errors.h"
#include "engine/frame/Wait.h"

namespace Bi
{
TimerAction::TimerAction(Callback<> executeAction, float delay, bool isLoop)
    : _executeAction(std::move(executeAction)),
      _delay(delay),
      _isLoop(isLoop)
{
    if (!_executeAction)
        throw ArgumentError("executeAction");
}

void TimerAction::Start()
{
    Stop();
    _isRunning = true;
    Run(_cancel.Token());
}

void TimerAction::Stop()
{
    _isRunning = false;
    std::exchange(_cancel, {}).Cancel();
}

Task<> TimerAction::Run(CancelToken token)
{
    do
    {
        co_await Wait::Seconds(_delay, token);
        _executeAction();
    } while (_isLoop && !token.IsCancelled());
    // The action may have started the timer again.
    if (!token.IsCancelled())
        _isRunning = false;
}
}
