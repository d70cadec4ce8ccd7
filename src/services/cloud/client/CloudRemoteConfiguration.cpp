#include "services/cloud/client/CloudRemoteConfiguration.h"

#include "base/errors/Errors.h"
#include "base/text/Numbers.h"
#include "engine/frame/Wait.h"
#include "services/cloud/client/CloudConnection.h"
#include "services/cloud/client/CloudListeners.h"

#include <algorithm>

namespace
{
template <class Number>
Number ReadNumber(std::string_view key, std::string_view text)
{
    const auto number = TryParseNumber<Number>(text);
    if (!number)
        throw FormatError(std::string(key) + " is not a number that fits: " + std::string(text));
    return *number;
}

bool IsOneOf(std::string_view text, std::initializer_list<std::string_view> texts)
{
    return std::find(texts.begin(), texts.end(), text) != texts.end();
}

constexpr double ThrottleSeconds = 60;
}

CloudRemoteConfiguration::CloudRemoteConfiguration(
    CloudConnection& connection, CloudListeners& listeners, Clocks& clocks)
    : _connection(connection),
      _listeners(listeners),
      _clocks(clocks)
{
}

Task<> CloudRemoteConfiguration::SetDefaults(std::map<std::string, RemoteValue> values)
{
    co_await Wait::NextFrame();
    for (const auto& [key, value] : values)
        _defaults.insert_or_assign(key, RemoteValueText(value));
}

Task<> CloudRemoteConfiguration::Fetch(double cacheSeconds)
{
    const int64_t age = _clocks.UtcTicks() - _lastFetch.FetchTime;
    const bool isFresh =
        _lastFetch.Status == FetchStatus::Success && double(age) < cacheSeconds * TimeSpan::TicksPerSecond;
    _lastFetch.Status = isFresh ? FetchStatus::Success : FetchStatus::Pending;
    if (isFresh)
        co_return co_await Wait::NextFrame();
    Json request = Json::Object();
    request.Set("path", RemoteConfigurationPath);
    try
    {
        const StoredDocument document = ReadStoredDocument(co_await _connection.Post("get", std::move(request), ""));
        _fetched = ValuesOf(document);
        _lastFetch = {FetchStatus::Success, FetchFailure::Invalid, _clocks.UtcTicks(), 0};
        ListenForUpdates();
    }
    catch (const CloudError& error)
    {
        const bool isThrottled = error.Code == CloudErrorCode::TooMany;
        _lastFetch.Status = FetchStatus::Failure;
        _lastFetch.Reason = isThrottled ? FetchFailure::Throttled : FetchFailure::Error;
        if (isThrottled)
            _lastFetch.ThrottledUntil = _clocks.UtcTicks() + TimeSpan::FromSeconds(ThrottleSeconds).Ticks;
        ListenForUpdates();
        throw;
    }
}

Task<bool> CloudRemoteConfiguration::Activate()
{
    co_await Wait::NextFrame();
    const bool isNew = _active != _fetched;
    _active = _fetched;
    co_return isNew;
}

std::string CloudRemoteConfiguration::GetText(std::string_view key) const
{
    for (const Values* values : {&_active, &_defaults})
        if (const auto found = values->find(key); found != values->end())
            return found->second;
    throw MissingKey("the remote configuration has no " + std::string(key));
}

int64_t CloudRemoteConfiguration::GetInt64(std::string_view key) const
{
    return ReadNumber<int64_t>(key, GetText(key));
}

double CloudRemoteConfiguration::GetDouble(std::string_view key) const
{
    return ReadNumber<double>(key, GetText(key));
}

bool CloudRemoteConfiguration::GetBool(std::string_view key) const
{
    const std::string text = GetText(key);
    if (IsOneOf(text, {"1", "true", "t", "yes", "y", "on"}))
        return true;
    if (IsOneOf(text, {"0", "false", "f", "no", "n", "off", ""}))
        return false;
    throw FormatError(std::string(key) + " is neither true nor false: " + text);
}

RemoteValue CloudRemoteConfiguration::GetAsTypeOf(std::string_view key, const RemoteValue& example) const
{
    if (std::holds_alternative<int64_t>(example))
        return GetInt64(key);
    if (std::holds_alternative<double>(example))
        return GetDouble(key);
    if (std::holds_alternative<bool>(example))
        return GetBool(key);
    return GetText(key);
}

CloudRemoteConfiguration::Values CloudRemoteConfiguration::ValuesOf(const StoredDocument& document)
{
    Values values;
    if (document.Body && document.Body->IsObject())
        for (const auto& [key, value] : document.Body->Members())
            values[key] = value.IsText() ? value.AsText() : value.Write();
    return values;
}

// Called after the first fetch, because what that brings is not an update.
void CloudRemoteConfiguration::ListenForUpdates()
{
    if (!_updates)
        _updates = _listeners.Add(RemoteConfigurationPath, {this, &CloudRemoteConfiguration::OnDocument}, nullptr);
}

void CloudRemoteConfiguration::OnDocument(const StoredDocument& document)
{
    // The new values take effect only with Activate.
    const Values before = std::exchange(_fetched, ValuesOf(document));
    RemoteUpdate update;
    for (const auto& [key, text] : _fetched)
        if (const auto old = before.find(key); old == before.end() || old->second != text)
            update.Keys.push_back(key);
    for (const auto& [key, text] : before)
        if (!_fetched.contains(key))
            update.Keys.push_back(key);
    if (_listener && !update.Keys.empty())
        _listener(std::move(update));
}
