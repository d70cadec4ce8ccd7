#include "ads/providers/ShowStateContext.h"

#include "base/dates/Timestamps.h"
#include "engine/frame/FrameQueues.h"

ShowStateContext::ShowStateContext(AdFormat format, std::string adUnit, const Clocks& clocks)
    : BaseStateContext(format, std::move(adUnit)),
      _clocks(clocks)
{
}

Task<AdShowResult> ShowStateContext::AwaitResult() const
{
    if (!_isDisposed)
        return _result.GetTask();
    const CompletionSource<AdShowResult> tooLate;
    tooLate.SetCancelled();
    return tooLate.GetTask();
}

void ShowStateContext::EnsureResult()
{
    if (_isDisposed)
        return;
    if (!ShowResult)
        ShowResult = ShowCanceledResult();
    FrameQueues::Running().MainThread().Post([source = _result, result = *ShowResult] { source.SetResult(result); });
}

void ShowStateContext::MarkShowStarted()
{
    DisplayErrorInfo.reset();
    StartWatchTime = ToUnixMilliseconds(DateTime::FromTicks(_clocks.UtcTicks()));
    IsClicked = false;
    IsRewardReceived = false;
    _displayStart = _clocks.RealTime();
}

int ShowStateContext::GetDisplayDurationSeconds() const
{
    return _displayStart ? int(_clocks.RealTime() - *_displayStart) : 0;
}

void ShowStateContext::Dispose()
{
    EnsureResult();
    _isDisposed = true;
}
