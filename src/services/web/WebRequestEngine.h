#pragma once

#include "base/json/Records.h"
#include "services/web/HttpClient.h"

// Fetches single records.
class WebRequestEngine : public Object
{
public:
    explicit WebRequestEngine(HttpClient& client) : _client(client) {}

    // The other value is for a server that does not answer; an answer that cannot be read is an error.
    template <class T>
    Task<T> Get(std::string url, T valueOnError)
    {
        const HttpResponse answer = co_await _client.Get({.Url = std::move(url)});
        co_return answer.IsSuccess() ? ReadRecord<T>(answer.Body) : std::move(valueOnError);
    }

private:
    HttpClient& _client;
};
