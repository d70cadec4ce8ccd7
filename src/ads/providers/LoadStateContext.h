#pragma once

#include "ads/kernel/ContextContainer.h"
#include "ads/kernel/Handlers.h"
#include "ads/providers/AdLoadResult.h"
#include "base/events/Callback.h"

class Clocks;
class CreativeIdAwaitSession;

// A request of a banner whose result is waited for in the background, so that a hide in between does not lose it.
class PendingLoadRequest : public Object
{
public:
    PendingLoadRequest(HandlerPtr<AdLoadResult> handler, Callback<> onResult);
    ~PendingLoadRequest() override { Retire(); }

    Task<> Start();
    Task<AdLoadResult> Result() const { return _result.GetTask(); }
    bool IsReported() const { return _isReported; }
    void MarkReported() { _isReported = true; }
    // Cancels the result, unless it has come.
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

// How the loading of the present ad goes.
class LoadStateContext : public BaseStateContext
{
public:
    using ResultAwaiter = AsyncTaskCompletionSourceHandler<std::optional<AdLoadResult>>;

    LoadStateContext(AdFormat format, std::string adUnit, const Clocks& clocks);
    ~LoadStateContext() override;

    bool IsLoaded() const { return LoadResult && LoadResult->IsSuccess(); }

    void MarkRequestStarted();
    void MarkRequestFinished();
    // Whole seconds of real time between these two.
    int64_t CallbackLatencySeconds() const;

    bool HasPendingRequest() const { return _pendingRequest != nullptr; }
    const std::shared_ptr<PendingLoadRequest>& PendingRequest() const { return _pendingRequest; }
    // Ends the one before. Without a handler there is no new one.
    std::shared_ptr<PendingLoadRequest> BeginPendingRequest(HandlerPtr<AdLoadResult> handler);
    void EndPendingRequest(std::shared_ptr<PendingLoadRequest> request);
    void DropPendingRequest() { EndPendingRequest(_pendingRequest); }

    // Who waits at the load service, and the call that gives them the result.
    void SetLoadResultAwaiter(std::shared_ptr<ResultAwaiter> awaiter) { _resultAwaiter = std::move(awaiter); }
    void EnsureResult();

    // Forgets the creative id, and takes the next one that comes.
    void StartCreativeIdAwait(HandlerPtr<AdReviewResult> handler);
    void StopCreativeIdAwait();

    void Dispose() override;

    // The states begin no load by themselves.
    bool AutoCacheDisabled = false;
    // The loads that have failed, and the requests of the present one.
    int LoadAttempt = 0;
    int RequestAttempt = 0;
    bool IsRequestInFlight = false;
    // Its ad must not be shown, which counts as a failed load.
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

// Writes the end of a load into all contexts that it concerns.
void ApplyLoadResult(const ContextContainer& contexts, const AdLoadResult& result);
