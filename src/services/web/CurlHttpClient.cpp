#include "services/web/CurlHttpClient.h"

#include "engine/frame/Wait.h"

Task<HttpResponse> CurlHttpClient::Send(HttpRequest request, CancelToken token)
{
    const HttpTransfers::Running running(_transfers, request);
    while (true)
    {
        co_await Wait::NextFrame(token);
        if (running.IsDone())
            break;
        request.OnProgress(running.Progress());
    }
    HttpTransfer& transfer = running.Transfer();
    if (transfer.End == HttpEnd::Success)
        co_return FromStatus(transfer.Code, std::move(transfer.Body));
    co_return HttpResponse{transfer.End, transfer.Code, transfer.Error, {}};
}
