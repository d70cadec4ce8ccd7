#include "game/account/statistics/ServerRequestManager.h"

#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "base/text/Uri.h"
#include "kit/application/Consts.h"
#include "kit/player/PlayerSettings.h"
#include "services/device/Device.h"

namespace
{
bool CreatesProfile(const std::shared_ptr<BaseRequest>& request)
{
    return dynamic_cast<const CreateProfileRequest*>(request.get()) != nullptr;
}

bool AreOfOneClass(const BaseRequest& a, const BaseRequest& b)
{
    return typeid(a) == typeid(b);
}

std::string QueryOf(const BaseRequest::Form& form)
{
    std::string query;
    for (const auto& [key, value] : form.Parameters)
        query += (query.empty() ? "" : "&") + (key.empty() ? value : EscapeUri(key) + "=" + EscapeUri(value));
    return query;
}
}

void ServerRequestManager::SendRequest(std::shared_ptr<BaseRequest> request)
{
    if (!request->IsSessionRequest())
        return void(DoRequest(std::move(request)));

    auto& queue = _sessionRequestsQueue;
    for (const auto& queued : std::vector(queue.rbegin(), queue.rend()))
        if (request->SingleInstance() && AreOfOneClass(*queued, *request))
        {
            std::erase(queue, queued);
            queued->CancelRequest();
        }
    if (!_player.IsAuthorized() && std::ranges::none_of(queue, CreatesProfile))
        queue.push_back(std::make_shared<CreateProfileRequest>());
    queue.push_back(std::move(request));
    SendNextRequest();
}

Task<> ServerRequestManager::SendNextRequest()
{
    if (_sessionRequestsQueue.empty() || _sessionRequestsQueue.front() == _sent)
        co_return;
    const auto request = _sent = _sessionRequestsQueue.front();
    co_await DoRequest(request);
    // One that was replaced while it was under way has left the queue already.
    if (!_sessionRequestsQueue.empty() && _sessionRequestsQueue.front() == request)
        OnRequestComplete();
}

void ServerRequestManager::OnRequestComplete()
{
    const bool lacksProfile = CreatesProfile(_sessionRequestsQueue.front()) && !_player.IsAuthorized();
    _sessionRequestsQueue.pop_front();
    if (lacksProfile)
        for (const auto& request : std::exchange(_sessionRequestsQueue, {}))
            request->CancelRequest();
    SendNextRequest();
}

Task<> ServerRequestManager::DoRequest(std::shared_ptr<BaseRequest> request)
{
    const HttpResponse response = co_await _web.Send(ToHttpRequest(*request));
    const bool isAnswered = response.End != HttpEnd::ConnectionError;
    if (!isAnswered)
        Dbg::Log("onFailure:", response.Error);
    Guarded(
        "server request",
        [&] { request->HandleAnswer(isAnswered ? std::optional(response.Body) : std::nullopt, _player); });
}

HttpRequest ServerRequestManager::ToHttpRequest(const BaseRequest& request) const
{
    const BaseRequest::Form form = request.GetForm(_player, _device.Platform);
    HttpRequest http{
        .Url = ServerUri + "/" + Version + "/" + std::string(Consts::GameId) + "/" + form.Action + "/",
        .Method = form.Method};
    if (const std::string query = QueryOf(form); form.Method == HttpMethod::Post)
        http.Body = query;
    else if (!query.empty())
        http.Url += "?" + query;
    return http;
}
