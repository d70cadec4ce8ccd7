#include "services/cloud/LocalRemoteConfiguration.h"

#include "base/errors/Errors.h"
#include "engine/frame/Wait.h"

#include <algorithm>
#include <charconv>
#include <thread>

namespace
{
template <class Number>
Number ReadNumber(std::string_view key, std::string_view text)
{
    Number number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size())
        throw FormatError(std::string(key) + " is not a number that fits: " + std::string(text));
    return number;
}

bool IsOneOf(std::string_view text, std::initializer_list<std::string_view> texts)
{
    return std::find(texts.begin(), texts.end(), text) != texts.end();
}

constexpr double ThrottleSeconds = 60;
}

LocalRemoteConfiguration::LocalRemoteConfiguration(CloudServer& server, Clocks& clocks)
    : _server(server),
      _clocks(clocks)
{
    _server.Updated.Add(this, &LocalRemoteConfiguration::OnUpdated);
}

Task<> LocalRemoteConfiguration::SetDefaults(std::map<std::string, RemoteValue> values)
{
    co_await Wait::NextFrame();
    for (const auto& [key, value] : values)
        _defaults.insert_or_assign(key, RemoteValueText(value));
}

Task<> LocalRemoteConfiguration::Fetch(double cacheSeconds)
{
    const int64_t age = _clocks.UtcTicks() - _lastFetch.FetchTime;
    const bool isFresh =
        _lastFetch.Status == FetchStatus::Success && double(age) < cacheSeconds * TimeSpan::TicksPerSecond;
    _lastFetch.Status = isFresh ? FetchStatus::Success : FetchStatus::Pending;
    co_await Wait::NextFrame();
    if (isFresh)
        co_return;
    if (_server.Delay > 0)
        co_await Wait::RealSeconds(_server.Delay);
    if (!_server.IsOnline)
        Fail(FetchFailure::Error, "the cloud cannot be reached");
    if (_server.IsThrottled)
        Fail(FetchFailure::Throttled, "the cloud was asked too often");
    _fetched = Values(_server.Values().begin(), _server.Values().end());
    _lastFetch = {FetchStatus::Success, FetchFailure::Invalid, _clocks.UtcTicks(), 0};
}

void LocalRemoteConfiguration::Fail(FetchFailure reason, const char* text)
{
    _lastFetch.Status = FetchStatus::Failure;
    _lastFetch.Reason = reason;
    if (reason == FetchFailure::Throttled)
        _lastFetch.ThrottledUntil = _clocks.UtcTicks() + TimeSpan::FromSeconds(ThrottleSeconds).Ticks;
    throw std::runtime_error(text);
}

Task<bool> LocalRemoteConfiguration::Activate()
{
    co_await Wait::NextFrame();
    const bool isNew = _active != _fetched;
    _active = _fetched;
    co_return isNew;
}

std::string LocalRemoteConfiguration::GetText(std::string_view key) const
{
    for (const Values* values : {&_active, &_defaults})
        if (const auto found = values->find(key); found != values->end())
            return found->second;
    throw MissingKey("the remote configuration has no " + std::string(key));
}

int64_t LocalRemoteConfiguration::GetInt64(std::string_view key) const
{
    return ReadNumber<int64_t>(key, GetText(key));
}

double LocalRemoteConfiguration::GetDouble(std::string_view key) const
{
    return ReadNumber<double>(key, GetText(key));
}

bool LocalRemoteConfiguration::GetBool(std::string_view key) const
{
    const std::string text = GetText(key);
    if (IsOneOf(text, {"1", "true", "t", "yes", "y", "on"}))
        return true;
    if (IsOneOf(text, {"0", "false", "f", "no", "n", "off", ""}))
        return false;
    throw FormatError(std::string(key) + " is neither true nor false: " + text);
}

void LocalRemoteConfiguration::OnUpdated(const std::vector<std::string>& keys)
{
    if (!_listener || !_server.IsOnline)
        return;
    // The new values come with the message; they count when they are activated.
    _fetched = Values(_server.Values().begin(), _server.Values().end());
    // From another thread, as the real cloud does it; waiting for its end keeps scripted sessions repeatable.
    std::thread([&] { _listener({keys, RemoteUpdateError::None}); }).join();
}
