#include "services/web/CurlHttpClient.h"

#include "base/hashes/Cipher.h"
#include "base/hashes/Hashes.h"
#include "engine/frame/Wait.h"

void CurlHttpClient::Pin(const std::string& address, const std::string& key)
{
    _pinnedAddress = address;
    _pinnedKey = "sha256//" + ToBase64(FromHex(key));
}

Task<HttpResponse> CurlHttpClient::Send(HttpRequest request, CancelToken token)
{
    const bool isPinned = !_pinnedKey.empty() && (request.Url + "/").starts_with(_pinnedAddress + "/");
    const HttpTransfers::Running running(_transfers, request, isPinned ? _pinnedKey : "");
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
