#include "services/web/HttpClient.h"

HttpResponse HttpClient::FromStatus(int code, std::string body)
{
    if (code < 400)
        return {HttpEnd::Success, code, {}, std::move(body)};
    return {HttpEnd::ProtocolError, code, "HTTP status " + std::to_string(code), std::move(body)};
}
