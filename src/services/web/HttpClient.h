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
    // They may hold a key, so a request with headers or a body follows a redirect only within its own server.
    std::vector<std::pair<std::string, std::string>> Headers;
    // Seconds for everything, and for the longest silence. Every request ends, so neither can be switched off.
    double TimeLimit = 600;
    double SilenceLimit = 30;
    // Hears once a frame how much has come, from 0 to 1.
    Callback<float> OnProgress;
    // Text or bytes; also a GET may have some. The header "Content-Type" tells what they are, else they count as a
    // form.
    std::string Body;
    HttpMethod Method = HttpMethod::Get;
    // A redirect that is not followed is a failure with its status.
    bool FollowsRedirects = true;
};

enum class HttpEnd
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
    HttpEnd End = HttpEnd::Success;
    // What the server said, or 0.
    int Code = 0;
    // Why it failed; for an error status it contains the code.
    std::string Error;
    // Text or bytes.
    std::string Body;

    bool IsSuccess() const { return End == HttpEnd::Success; }
};

// Fetches what lies behind an address. The answer never comes inside the call; a failure is an answer, not an error.
class HttpClient : public Object
{
public:
    Task<HttpResponse> Get(HttpRequest request, CancelToken token = {});
    Task<HttpResponse> Post(HttpRequest request, CancelToken token = {});
    // With the method that the request names.
    virtual Task<HttpResponse> Send(HttpRequest request, CancelToken token = {}) = 0;

protected:
    // The answer for a status: anything from 300 on is a failure.
    static HttpResponse FromStatus(int code, std::string body);
};
