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
    const HttpTransfers::ScopedTransfer pending(_transfers, request, isPinned ? _pinnedKey : "");
    while (true)
    {
        co_await Wait::NextFrame(token);
        if (pending.IsDone())
            break;
        request.OnProgress(pending.Progress());
    }
    HttpTransfer& transfer = pending.Transfer();
    if (transfer.Result == HttpResult::Success)
        co_return FromStatus(transfer.Code, std::move(transfer.Body));
    co_return HttpResponse{transfer.Result, transfer.Code, transfer.Error, {}, std::move(transfer.WrongIssuer)};
}
