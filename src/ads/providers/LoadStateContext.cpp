#include "ads/providers/LoadStateContext.h"

#include "ads/providers/AdStateContext.h"
#include "ads/providers/BidfloorContext.h"

// The wait for the creative id of one load.
class CreativeIdAwaitSession : public Object
{
public:
    explicit CreativeIdAwaitSession(HandlerPtr<AdReviewResult> handler) : _handler(std::move(handler)) {}

    Task<> Start(LoadStateContext& load)
    {
        const AdReviewResult review = co_await _handler->AwaitResult(_waiting.Token());
        load.AdReviewCreativeId = review.CreativeId;
    }

    void Dispose()
    {
        _waiting.Cancel();
        _handler->Dispose();
    }

private:
    HandlerPtr<AdReviewResult> _handler;
    CancelSource _waiting;
};

PendingLoadRequest::PendingLoadRequest(HandlerPtr<AdLoadResult> handler, Callback<> onResult)
    : _handler(std::move(handler)),
      _onResult(std::move(onResult))
{
}

Task<> PendingLoadRequest::Start()
{
    const Task<AdLoadResult> answer = _handler->AwaitResult(_waiting.Token());
    co_await WhenAny(answer);
    if (_waiting.IsCancelled())
        co_return;
    DisposeHandler();
    // A copy, because the code that awaits the result may destroy this request.
    const CompletionSource<AdLoadResult> result = _result;
    try
    {
        const AdLoadResult outcome = answer.Result();
        _onResult();
        result.SetResult(outcome);
    }
    catch (...)
    {
        result.SetError(std::current_exception());
    }
}

void PendingLoadRequest::Dispose()
{
    _waiting.Cancel();
    DisposeHandler();
    _result.SetCancelled();
}

void PendingLoadRequest::DisposeHandler()
{
    if (!std::exchange(_isHandlerDisposed, true))
        _handler->Dispose();
}

LoadStateContext::LoadStateContext(AdFormat format, std::string adUnit, const Clocks& clocks)
    : BaseStateContext(format, std::move(adUnit)),
      _clocks(clocks)
{
}

LoadStateContext::~LoadStateContext() = default;

void LoadStateContext::MarkRequestStarted()
{
    _requestStart = _clocks.RealTime();
    _requestEnd.reset();
}

void LoadStateContext::MarkRequestFinished()
{
    if (!_requestEnd)
        _requestEnd = _clocks.RealTime();
}

int64_t LoadStateContext::CallbackLatencySeconds() const
{
    return _requestStart ? int64_t(_requestEnd.value_or(_clocks.RealTime()) - *_requestStart) : 0;
}

std::shared_ptr<PendingLoadRequest> LoadStateContext::BeginPendingRequest(HandlerPtr<AdLoadResult> handler)
{
    DropPendingRequest();
    if (!handler)
        return nullptr;
    const Callback<> onResult(this, &LoadStateContext::MarkRequestFinished);
    const auto request = std::make_shared<PendingLoadRequest>(std::move(handler), onResult);
    _pendingRequest = request;
    request->Start();
    return request;
}

void LoadStateContext::EndPendingRequest(std::shared_ptr<PendingLoadRequest> request)
{
    if (_pendingRequest == request)
        _pendingRequest = nullptr;
    if (request)
        request->Dispose();
}

void LoadStateContext::EnsureResult()
{
    if (const auto awaiter = _resultAwaiter)
        awaiter->EnsureResult(LoadResult);
}

void LoadStateContext::StartCreativeIdAwait(HandlerPtr<AdReviewResult> handler)
{
    StopCreativeIdAwait();
    AdReviewCreativeId.clear();
    if (!handler)
        return;
    _creativeIdSession = std::make_unique<CreativeIdAwaitSession>(std::move(handler));
    _creativeIdSession->Start(*this);
}

void LoadStateContext::StopCreativeIdAwait()
{
    if (const auto session = std::exchange(_creativeIdSession, nullptr))
        session->Dispose();
}

void LoadStateContext::Dispose()
{
    DropPendingRequest();
    StopCreativeIdAwait();
}

void ApplyLoadResult(const ContextContainer& contexts, const AdLoadResult& result)
{
    const auto load = contexts.Get<LoadStateContext>();
    load->LoadResult = result;
    load->MarkRequestFinished();
    contexts.Get<BidfloorContext>()->FreezeLatency();
    const auto ad = contexts.Get<AdStateContext>();
    ad->adInfoDto = result.AdInfo;
    ad->errorInfoDto = result.ErrorInfo;
}
