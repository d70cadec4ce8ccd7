#pragma once

#include "bi/sending/ISendEventService.h"

class HttpClient;

namespace Bi
{
class BiSettings;
class IInternalLogger;

namespace ResponseCodeProcessor
{
constexpr int StartOf400ErrorsCodesToResendRequest = 401;
constexpr int EndOf400ErrorsCodesToResendRequest = 499;
constexpr int StartOf500ErrorsCodesToResendRequest = 501;
constexpr int EndOf500ErrorsCodesToResendRequest = 599;

bool CanResend(int responseCode);
}

// Posts records, compressed with gzip, and returns what the answer means for them.
class RequestAdapter : public Object, public ISendEventService
{
public:
    RequestAdapter(const BiSettings& settings, IInternalLogger& logger, HttpClient& web)
        : _settings(settings),
          _logger(logger),
          _web(web)
    {
    }
    // A request that is under way ends here.
    ~RequestAdapter() override
    {
        Retire();
        _requests.Cancel();
    }

    Task<RequestResultInfo> SendEvent(std::string eventJson) override;

private:
    const BiSettings& _settings;
    IInternalLogger& _logger;
    HttpClient& _web;
    CancelSource _requests;
    bool _isFailing = false;
};
}
