#include "bi/sending/RequestAdapter.h"

#include "base/hashes/Gzip.h"
#include "base/log/Dbg.h"
#include "base/text/Format.h"
#include "bi/BiSettings.h"
#include "bi/IInternalLogger.h"
#include "services/web/HttpClient.h"

namespace Bi
{
namespace
{
// Both bounds are included.
bool IsWithin(int value, int minimum, int maximum)
{
    return value >= minimum && value <= maximum;
}

RequestStatusCode StatusOf(const HttpResponse& response)
{
    if (response.IsSuccess() && response.Code == RequestResultInfo::SuccessCode)
        return RequestStatusCode::Success;
    if (response.Result == HttpResult::ConnectionError || ResponseCodeProcessor::CanResend(response.Code))
        return RequestStatusCode::ConnectionError;
    return RequestStatusCode::UndefinedException;
}
}

std::string RequestResultInfo::ToString() const
{
    return Format("status code = {0}, response code = {1}", StatusCode, ResponseCode);
}

bool ResponseCodeProcessor::CanResend(int responseCode)
{
    return IsWithin(responseCode, StartOf400ErrorsCodesToResendRequest, EndOf400ErrorsCodesToResendRequest) ||
           IsWithin(responseCode, StartOf500ErrorsCodesToResendRequest, EndOf500ErrorsCodesToResendRequest);
}

Task<RequestResultInfo> RequestAdapter::SendEvent(std::string eventJson)
{
    _logger.Log(LogTag::Event, "Sending event :\n" + eventJson);
    HttpRequest request;
    request.Url = _settings.SingleRequestUrl();
    request.Headers = {{"Content-Encoding", "gzip"}};
    request.Body = Gzip(eventJson);
    if (_settings.Config.EventsSendingTimeout > 0)
        request.TimeLimit = _settings.Config.EventsSendingTimeout;

    const HttpResponse response = co_await _web.Post(std::move(request), _requests.Token());
    // Being offline is not an error of the game. It is logged only once, since the next attempts follow within seconds.
    if (!std::exchange(_isFailing, !response.IsSuccess()) && _isFailing)
        Dbg::LogWarning("[BiAnalytics]", "Sending failed:", response.Error);
    const RequestResultInfo result{StatusOf(response), response.Code};
    _logger.Log(LogTag::System, "Sent event: " + result.ToString());
    co_return result;
}
}
