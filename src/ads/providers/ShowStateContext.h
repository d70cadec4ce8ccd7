#pragma once

#include "ads/kernel/ContextContainer.h"
#include "ads/providers/AdShowResult.h"
#include "base/tasks/CompletionSource.h"

class Clocks;

// The state of the current ad's show, and its one result.
class ShowStateContext : public BaseStateContext
{
public:
    ShowStateContext(AdFormat format, std::string adUnit, const Clocks& clocks);

    // Returns a cancelled task after Dispose.
    Task<AdShowResult> AwaitResult() const;
    // Passes the current result to whoever awaits it. This happens in the next updates, so that the caller does not
    // continue inside a state.
    void EnsureResult();

    void MarkShowStarted();
    int GetDisplayDurationSeconds() const;

    // If the show has no result yet, the caller gets "cancelled".
    void Dispose() override;

    std::optional<AdShowResult> ShowResult;
    std::string Placement;
    bool IsClicked = false;
    bool IsRewardReceived = false;
    // Reports carry it, but nothing sets it yet.
    std::string SubstitutionReason;
    // Unix time in milliseconds.
    int64_t StartWatchTime = 0;
    std::optional<ErrorInfoDTO> DisplayErrorInfo;

private:
    const Clocks& _clocks;
    CompletionSource<AdShowResult> _result;
    std::optional<double> _displayStart;
    bool _isDisposed = false;
};
