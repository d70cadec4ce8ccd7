#pragma once

#include "ads/kernel/ContextContainer.h"
#include "ads/providers/AdShowResult.h"
#include "base/tasks/CompletionSource.h"

class Clocks;

// How the show of the present ad goes, and its one result.
class ShowStateContext : public BaseStateContext
{
public:
    ShowStateContext(AdFormat format, std::string adUnit, const Clocks& clocks);

    // Cancelled when it begins after the disposal.
    Task<AdShowResult> AwaitResult() const;
    // Hands the result as it is now to whoever waits: in the next updates, outside the work of the states.
    void EnsureResult();

    void MarkShowStarted();
    int GetDisplayDurationSeconds() const;

    // A show that ends with its context answers "cancelled".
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
