#include "services/cloud/transports/ServerCloudTransport.h"

#include "base/log/Dbg.h"
#include "cloud/CloudError.h"
#include "cloud/server/Certificate.h"
#include "services/device/Device.h"
#include "services/web/CurlHttpClient.h"

ServerCloudTransport::ServerCloudTransport(const ServerAddress& address, CurlHttpClient& web, const Device& device)
    : _web(web),
      _device(device)
{
    Address = address.Url;
    Key = address.Key;
    if (!Key.empty())
        _web.Pin(Address, Key);
}

Task<CloudAnswer> ServerCloudTransport::Send(CloudRequest request, double timeLimit, CancelToken token)
{
    HttpRequest post{
        .Url = Address + request.Path,
        .Headers = {{"Content-Type", "application/json"}},
        .TimeLimit = timeLimit,
        .IdleTimeLimit = timeLimit,
        .Body = std::move(request.Body),
        .FollowsRedirects = false};
    if (!request.Authorization.empty())
        post.Headers.emplace_back("Authorization", request.Authorization);
    HttpResponse response = co_await _web.Post(std::move(post), token);
    // A hotel's login page, which may answer in the server's place, has a certificate from somebody else.
    IsServerForeign = response.WrongIssuer.ends_with(Certificate::Issuer);
    if (response.IsSuccess() || response.Result == HttpResult::ProtocolError)
    {
        _lastError.clear();
        co_return CloudAnswer{response.Code, std::move(response.Body)};
    }
    // Written even if the log is off, so that players who typed a wrong address or key see why they play alone.
    if (std::exchange(_lastError, response.Error) != response.Error)
        Dbg::Write(
            LogLevel::Warning,
            {"[Cloud]", "The server at " + Address + " cannot be used: " + response.Error +
                            ". The game tries again; start it with --server none to leave the server."});
    throw CloudError(CloudErrorCode::Unavailable, "The cloud cannot be reached.");
}

bool ServerCloudTransport::HasNetwork() const
{
    return _device.IsConnected;
}
