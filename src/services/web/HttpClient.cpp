#include "services/web/HttpClient.h"

Task<HttpResponse> HttpClient::Get(HttpRequest request, CancelToken token)
{
    request.Method = HttpMethod::Get;
    return Send(std::move(request), std::move(token));
}

Task<HttpResponse> HttpClient::Post(HttpRequest request, CancelToken token)
{
    request.Method = HttpMethod::Post;
    return Send(std::move(request), std::move(token));
}

HttpResponse HttpClient::FromStatus(int code, std::string body)
{
    if (code < 300)
        return {HttpEnd::Success, code, {}, std::move(body)};
    return {HttpEnd::ProtocolError, code, "HTTP status " + std::to_string(code), std::move(body)};
}
