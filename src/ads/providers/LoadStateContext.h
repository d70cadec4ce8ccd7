#pragma once

#include "ads/kernel/ContextContainer.h"
#include "ads/kernel/Handlers.h"
#include "ads/providers/AdLoadResult.h"
#include "base/events/Callback.h"

class Clocks;
class CreativeIdAwaitSession;

// A banner's request. Its result is awaited in the background, so that hiding the banner meanwhile does not lose it.
class PendingLoadRequest : public Object
{
public:
    PendingLoadRequest(HandlerPtr<AdLoadResult> handler, Callback<> onResult);
    ~PendingLoadRequest() override { Retire(); }

    Task<> Start();
    Task<AdLoadResult> Result() const { return _result.GetTask(); }
    bool IsReported() const { return _isReported; }
    void MarkReported() { _isReported = true; }
    // Cancels the result, unless it has already arrived.
    void Dispose();

private:
    void DisposeHandler();

    HandlerPtr<AdLoadResult> _handler;
    Callback<> _onResult;
    CancelSource _waiting;
    CompletionSource<AdLoadResult> _result;
    bool _isHandlerDisposed = false;
    bool _isReported = false;
};

// The state of loading the current ad.
class LoadStateContext : public BaseStateContext
{
public:
    using ResultAwaiter = AsyncTaskCompletionSourceHandler<std::optional<AdLoadResult>>;

    LoadStateContext(AdFormat format, std::string adUnit, const Clocks& clocks);
    ~LoadStateContext() override;

    bool IsLoaded() const { return LoadResult && LoadResult->IsSuccess(); }

    void MarkRequestStarted();
    void MarkRequestFinished();
    // Whole seconds of real time between the two calls above.
    int64_t CallbackLatencySeconds() const;

    bool HasPendingRequest() const { return _pendingRequest != nullptr; }
    const std::shared_ptr<PendingLoadRequest>& PendingRequest() const { return _pendingRequest; }
    // Replaces an earlier request. Without a handler no new one begins, and this returns null.
    std::shared_ptr<PendingLoadRequest> BeginPendingRequest(HandlerPtr<AdLoadResult> handler);
    void EndPendingRequest(std::shared_ptr<PendingLoadRequest> request);
    void DropPendingRequest() { EndPendingRequest(_pendingRequest); }

    // The load service sets the awaiter; EnsureResult passes the result of the load to it.
    void SetLoadResultAwaiter(std::shared_ptr<ResultAwaiter> awaiter) { _resultAwaiter = std::move(awaiter); }
    void EnsureResult();

    // Clears the creative id and stores the next one that arrives.
    void StartCreativeIdAwait(HandlerPtr<AdReviewResult> handler);
    void StopCreativeIdAwait();

    void Dispose() override;

    // If true, the states start no load by themselves.
    bool AutoCacheDisabled = false;
    // How many loads have failed, and how many requests were sent.
    int LoadAttempt = 0;
    int RequestAttempt = 0;
    bool IsRequestInFlight = false;
    // True if the loaded ad was blocked, which counts as a failed load.
    bool IsAdBlocked = false;
    std::string AdReviewCreativeId;
    std::optional<AdLoadResult> LoadResult;

private:
    const Clocks& _clocks;
    std::optional<double> _requestStart;
    std::optional<double> _requestEnd;
    std::shared_ptr<ResultAwaiter> _resultAwaiter;
    std::shared_ptr<PendingLoadRequest> _pendingRequest;
    std::unique_ptr<CreativeIdAwaitSession> _creativeIdSession;
};

// Writes the result of a load into all contexts that need it.
void ApplyLoadResult(const ContextContainer& contexts, const AdLoadResult& result);
