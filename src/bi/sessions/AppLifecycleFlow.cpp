#include "bi/sessions/AppLifecycleFlow.h"

#include "bi/data/IDataContainer.h"
#include "bi/IInternalLogger.h"
#include "engine/frame/Wait.h"

namespace Bi
{
AppLifecycleFlow::AppLifecycleFlow(
    IDataContainer& dataContainer, IInternalLogger& logger, AppLifeCycleController& lifeCycle)
    : _data(dataContainer),
      _logger(logger),
      _lifeCycle(lifeCycle)
{
}

template <class Handler>
void AppLifecycleFlow::RunQueue(const std::vector<Handler*>& handlers, void (Handler::*step)())
{
    for (Handler* handler : handlers)
        _logger.Try([&] { (handler->*step)(); });
    Commit();
}

void AppLifecycleFlow::Subscribe()
{
    _lifeCycle.AddLifeCycleItem(*this);
}

void AppLifecycleFlow::Dispose()
{
    _lifeCycle.RemoveLifeCycleItem(*this);
    _isResumePending = false;
    InvalidateScheduledResume();
}

void AppLifecycleFlow::Commit()
{
    _logger.Try([&] { _data.Save(); });
}

void AppLifecycleFlow::FlushPendingResume()
{
    if (!std::exchange(_isResumePending, false))
        return;
    InvalidateScheduledResume();
    RunQueue(_resumeHandlers, &IResumeHandler::OnResume);
}

void AppLifecycleFlow::OnAppFocus(bool hasFocus)
{
    _hasFocus = hasFocus;
    if (hasFocus)
    {
        ScheduleResume();
        return;
    }
    FlushPendingResume();
    RunQueue(_pauseHandlers, &IPauseHandler::OnPause);
}

void AppLifecycleFlow::OnAppQuit()
{
    // Everything was recorded when the game lost the focus, and the time since then does not count.
    if (!_hasFocus)
        return Commit();
    FlushPendingResume();
    RunQueue(_quitHandlers, &IQuitHandler::OnQuit);
}

Task<> AppLifecycleFlow::ScheduleResume()
{
    _isResumePending = true;
    const int token = InvalidateScheduledResume();
    co_await Wait::EndOfFrame();
    if (token == _token)
        FlushPendingResume();
}
}
