#include "services/cloud/client/CloudConnection.h"

#include "base/errors/Errors.h"
#include "base/random/Guid.h"
#include "base/tasks/WhenAny.h"
#include "cloud/CloudTime.h"
#include "engine/frame/Wait.h"
#include "services/cloud/client/CloudSession.h"
#include "services/cloud/transports/CloudTransport.h"

#include <cmath>

namespace
{
constexpr double LongestPauseSeconds = 30;
// In milliseconds. Smaller differences come from the time that an answer takes, not from a wrong clock.
constexpr int64_t SmallestClockError = 1000;
// More than the documents of a player have, even if strangers have filled up the team's.
constexpr int MaxAnswerValues = 50'000;
// The same for a single list. To show one that is much longer would take minutes and hundreds of megabytes.
constexpr size_t MaxListLength = 10'000;

// No document has room for a longer text than this allows. The game may save one, or repeat it in every report.
bool IsEndless(const Json& value)
{
    if (value.IsText())
        return value.AsText().size() > MaxCloudBytes;
    if (value.IsArray())
        return value.Items().size() > MaxListLength || std::ranges::any_of(value.Items(), &IsEndless);
    return value.IsObject() && (value.Members().size() > MaxListLength ||
                                std::ranges::any_of(value.Members(), &IsEndless, &JsonMember::Value));
}

// An answer that is not from the cloud, but from a proxy for example, counts as no answer.
Json ReadCloudAnswer(const CloudAnswer& answer)
{
    try
    {
        Json body = Json::Parse(answer.Body, MaxAnswerValues);
        if (IsEndless(body))
            throw FormatError("an endless list or text");
        const Json* error = body.Find("error");
        const Json* now = body.Find("now");
        // ServerNow is calculated from this time, so it must be a valid date.
        if (now)
            FromUnixMilliseconds(now->AsInt64());
        if (error ? error->IsText() : answer.Status == 200 && now)
            return body;
    }
    catch (const std::exception&)
    {
    }
    throw CloudError(CloudErrorCode::Unavailable, "What answers there is not the cloud.");
}

std::optional<CloudError> RefusalIn(const Json& answer)
{
    const Json* error = answer.Find("error");
    if (!error || error->AsText() == "Conflict")
        return std::nullopt;
    const Json* reason = answer.Find("reason");
    const std::string sentence = reason && reason->IsText() ? reason->AsText() : error->AsText();
    for (const CloudErrorCode code : EnumValues<CloudErrorCode>())
        if (EnumName(code) == error->AsText())
            return CloudError(code, sentence);
    return CloudError(CloudErrorCode::Unavailable, sentence);
}
}

Task<int> CloudConnection::CheckAndFixDependencies()
{
    co_await Wait::NextFrame();
    co_return _transport.StartStatus;
}

Task<std::string> CloudConnection::RequestAnalyticsId()
{
    co_await Wait::NextFrame();
    co_return _session.InstallationId();
}

std::string CloudConnection::Address() const
{
    return _transport.Address;
}

DateTime CloudConnection::ServerNow() const
{
    return FromUnixMilliseconds(
        _serverTimeAtStart ? *_serverTimeAtStart + MillisecondsSinceStart() : DeviceMilliseconds());
}

int64_t CloudConnection::ServerTimeOffsetMilliseconds() const
{
    return _serverTimeAtStart ? *_serverTimeAtStart + MillisecondsSinceStart() - DeviceMilliseconds() : 0;
}

int64_t CloudConnection::MillisecondsSinceStart() const
{
    return std::llround(_clocks.RealTime() * 1000);
}

int64_t CloudConnection::DeviceMilliseconds() const
{
    return ToUnixMilliseconds(DateTime::FromTicks(_clocks.UtcTicks(), DateKind::Utc));
}

Task<Json> CloudConnection::Post(
    std::string operation, Json body, std::string token, double timeLimit, CancelToken cancel)
{
    // Cancels the request when this task ends, because the transport may outlive the game and would keep waiting.
    CancelSource request;
    const std::shared_ptr<void> cancelAtEnd(nullptr, [request](void*) mutable { request.Cancel(); });
    const int64_t sentAt = MillisecondsSinceStart();
    const CloudRequest sent{
        .Path = "/v1/" + operation, .Authorization = token.empty() ? "" : "Bearer " + token, .Body = body.Write()};
    Json answer;
    try
    {
        answer = ReadCloudAnswer(co_await _transport.Send(sent, timeLimit, request.Token()).With(cancel));
    }
    catch (const CloudError&)
    {
        SetConnected(false);
        throw;
    }
    UpdateServerTime(answer, sentAt);
    const std::optional<CloudError> refusal = RefusalIn(answer);
    SetConnected(!refusal || refusal->Code != CloudErrorCode::Unavailable);
    if (!refusal)
        co_return answer;
    if (refusal->Code == CloudErrorCode::SignedOut && !token.empty() && token == _session.Token())
        _session.End();
    throw *refusal;
}

Task<Json> CloudConnection::PostAsCurrentUser(std::string operation, Json body, double timeLimit, CancelToken cancel)
{
    try
    {
        co_return co_await Post(std::move(operation), std::move(body), _session.Token(), timeLimit, cancel);
    }
    catch (const CloudError& error)
    {
        throw error.Code == CloudErrorCode::TooMany ? CloudError(CloudErrorCode::Unavailable, error.what()) : error;
    }
}

Task<> CloudConnection::PauseAfter(int failures, CancelToken cancel)
{
    // Shortened a little at random, so that not all devices return to a server at the same moment.
    const double share = 1 - uint8_t(SecureRandomBytes(1)[0]) / 1024.;
    const double end = _clocks.RealTime() + std::min(std::exp2(failures - 1), LongestPauseSeconds) * share;
    co_await Wait::Until(
        [this, end, hadNetwork = _transport.HasNetwork(), wasConnected = _isConnected]
        { return _clocks.RealTime() >= end || _transport.HasNetwork() > hadNetwork || _isConnected > wasConnected; },
        cancel);
}

void CloudConnection::SetConnected(bool isConnected)
{
    if (std::exchange(_isConnected, isConnected) != isConnected)
        StateChanged();
}

void CloudConnection::UpdateServerTime(const Json& answer, int64_t sentAt)
{
    const Json* now = answer.Find("now");
    if (!now || !HasOtherPlayers())
        return;
    const int64_t start = now->AsInt64() - MillisecondsSinceStart();
    if (!_serverTimeAtStart || std::abs(start - *_serverTimeAtStart) >= SmallestClockError)
    {
        // A late answer may have been waiting while the game was paused, so its time may be wrong.
        if (MillisecondsSinceStart() - sentAt > AnswerTimeoutSeconds * 1000)
            return void(IgnoreErrors(RequestServerTime()));
        _serverTimeAtStart = start;
    }
    // The device's clock may have been set, too.
    const int64_t offset = ServerTimeOffsetMilliseconds();
    if (std::abs(offset - _offset) < SmallestClockError)
        return;
    _offset = offset;
    StateChanged();
}

Task<> CloudConnection::RequestServerTime()
{
    co_await Post("listen", Json::Parse(R"({"paths":{"config/values":-1}})"), "");
}
