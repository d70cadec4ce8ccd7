#pragma once

#include "base/events/Callback.h"
#include "base/objects/Object.h"
#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"

#include <string>
#include <utility>
#include <vector>

enum class HttpMethod
{
    Get,
    Post,
};

struct HttpRequest
{
    std::string Url;
    // Headers may contain a key, so a request with headers or a body follows redirects only within the same server.
    std::vector<std::pair<std::string, std::string>> Headers;
    // Limits in seconds for the whole request, and for the time without any data. They hold for connecting, and once
    // more for what follows. Both must be above 0, because every request must end.
    double TimeLimit = 600;
    double IdleTimeLimit = 30;
    // Called in every frame with the part that has been received, from 0 to 1.
    Callback<float> OnProgress;
    // Text or bytes, which even a GET may have. The header "Content-Type" says what they are. Without it, they count as
    // a form.
    std::string Body;
    HttpMethod Method = HttpMethod::Get;
    // If a redirect is not followed, the request fails with the redirect's status.
    bool FollowsRedirects = true;
};

enum class HttpResult
{
    Success,
    // No host, no connection, or the time was up.
    ConnectionError,
    // The server answered with an error status.
    ProtocolError,
    // What came was incomplete or could not be decoded.
    DataError
};

struct HttpResponse
{
    HttpResult Result = HttpResult::Success;
    // The status that the server sent, or 0.
    int Code = 0;
    // Why it failed; for an error status it contains the code.
    std::string Error;
    // Text or bytes.
    std::string Body;
    // Who has issued the certificate, such as "CN = example.org", if the server has another key than the one that the
    // game knows. Nothing proves it.
    std::string WrongIssuer;

    bool IsSuccess() const { return Result == HttpResult::Success; }
};

// Sends requests to web servers. The response never comes during the call. A failure does not throw; see HttpResponse.
class HttpClient : public Object
{
public:
    Task<HttpResponse> Get(HttpRequest request, CancelToken token = {});
    Task<HttpResponse> Post(HttpRequest request, CancelToken token = {});
    // With the method that the request names.
    virtual Task<HttpResponse> Send(HttpRequest request, CancelToken token = {}) = 0;

protected:
    // Creates the response for a status. Everything from 300 on is a failure.
    static HttpResponse FromStatus(int code, std::string body);
};
