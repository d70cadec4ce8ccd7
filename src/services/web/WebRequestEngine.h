#pragma once

#include "base/json/Records.h"
#include "services/web/HttpClient.h"

// Fetches single records.
class WebRequestEngine : public Object
{
public:
    explicit WebRequestEngine(HttpClient& client) : _client(client) {}

    // Returns valueOnError if the request fails. Throws an error if the answer cannot be read.
    template <class T>
    Task<T> Get(std::string url, T valueOnError)
    {
        const HttpResponse answer = co_await _client.Get({.Url = std::move(url)});
        co_return answer.IsSuccess() ? ReadRecord<T>(answer.Body) : std::move(valueOnError);
    }

private:
    HttpClient& _client;
};
