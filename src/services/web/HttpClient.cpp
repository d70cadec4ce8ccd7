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
        return {HttpResult::Success, code, {}, std::move(body)};
    return {HttpResult::ProtocolError, code, "HTTP status " + std::to_string(code), std::move(body)};
}
