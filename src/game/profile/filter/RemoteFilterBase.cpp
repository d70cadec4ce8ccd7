#include "game/profile/filter/RemoteFilterBase.h"

IBadWordFilter& RemoteFilterBase::SetLogFunc(LogFunc logFunc)
{
    _logFunc = std::move(logFunc);
    return *this;
}

IBadWordFilter& RemoteFilterBase::SetErrorHandler(ErrorHandler handler)
{
    _errorHandler = std::move(handler);
    return *this;
}

Task<BadWordFilterResult> RemoteFilterBase::SendWebRequestAsync(std::string text, CancelToken token)
{
    try
    {
        co_return ReadAnswer(co_await _web.Send(SetupEngineWebRequest(text), token));
    }
    catch (const TaskCancelled&)
    {
        Log("Request failed with a cancellation");
    }
    catch (const std::exception& error)
    {
        if (_errorHandler)
            _errorHandler(error);
    }
    co_return BadWordFilterResult();
}

BadWordFilterResult RemoteFilterBase::ReadAnswer(const HttpResponse& response) const
{
    if (!response.IsSuccess())
        Log("Request failed with " + response.Error);
    else if (response.Body.empty())
        Log("Response is emty");
    else if (const auto result = ParseFromJson(response.Body))
        return *result;
    else
        Log("Fail parse response : " + response.Body);
    return {};
}

void RemoteFilterBase::Log(const std::string& message) const
{
    if (_logFunc)
        _logFunc(GetFilterName() + " : " + message);
}
