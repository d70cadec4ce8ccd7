#include "services/web/ScriptedHttpClient.h"

#include "engine/frame/Wait.h"

#include <algorithm>

void ScriptedHttpClient::Handle(std::string address, Handler handler)
{
    _handlers.insert_or_assign(std::move(address), std::move(handler));
}

Task<HttpResponse> ScriptedHttpClient::Send(HttpRequest request, CancelToken token)
{
    _requestedUrls.push_back(request.Url);
    const double limit = std::min(request.TimeLimit, request.IdleTimeLimit);
    const double seconds = std::min(_delay, limit);
    const bool isLate = _delay > limit;
    co_await Wait::NextFrame(token);
    request.OnProgress(0.0f);
    if (seconds > 0)
        co_await Wait::RealSeconds(seconds, token);
    if (isLate)
        co_return HttpResponse{HttpResult::ConnectionError, 0, "the time was up", {}};
    co_return Answer(request);
}

HttpResponse ScriptedHttpClient::Answer(const HttpRequest& request) const
{
    const Handler* best = nullptr;
    if (_isOnline)
        for (const auto& [address, handler] : _handlers)
            if (request.Url.starts_with(address))
                best = &handler;
    return best ? (*best)(request) : HttpResponse{HttpResult::ConnectionError, 0, "cannot find the host", {}};
}
