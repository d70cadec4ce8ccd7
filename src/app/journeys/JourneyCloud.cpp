#include "app/journeys/JourneyCloud.h"

#include "base/errors/Errors.h"
#include "engine/frame/MachineClock.h"

#include <cmath>

namespace
{
bool IsOptionSet(const Json& options, std::string_view name)
{
    const Json* value = options.Find(name);
    return value && value->AsBool();
}
}

JourneyCloud::JourneyCloud(const Json& options, std::string address)
    : _hasServer(IsOptionSet(options, "server")),
      _address(std::move(address)),
      _now(std::make_shared<DateTime>(DateTime::FromTicks(ManualClock().UtcTicks(), DateKind::Utc)))
{
    CloudOptions cloud = EmbeddedCloudTransport::OptionsInMemory();
    cloud.UtcNow = [now = _now] { return *now; };
    cloud.HasOtherPlayers = _hasServer;
    cloud.IsTestMode = IsOptionSet(options, "testMode");
    _core = std::make_shared<CloudCore>(std::move(cloud));
}

void JourneyCloud::SetIsUp(bool isUp)
{
    _isUp = isUp;
    for (const auto& transport : _transports)
        if (transport)
            transport->IsUp = isUp;
}

void JourneyCloud::SetDelay(double seconds)
{
    _delay = seconds;
    for (const auto& transport : _transports)
        if (transport)
            transport->Delay = seconds;
}

std::unique_ptr<EmbeddedCloudTransport> JourneyCloud::NewTransport()
{
    auto transport = std::make_unique<EmbeddedCloudTransport>(_core);
    transport->Address = _hasServer ? _address : "";
    transport->DeviceAddress = "192.0.2." + std::to_string(_transports.size() + 1);
    transport->IsUp = _isUp;
    transport->Delay = _delay;
    _transports.emplace_back(transport.get());
    return transport;
}

void JourneyCloud::SetTime(int64_t utcTicks)
{
    *_now = DateTime::FromTicks(utcTicks, DateKind::Utc);
}

void JourneyCloud::RunJobs()
{
    if (std::abs((*_now - _lastTick).TotalSeconds()) < 1)
        return;
    _lastTick = *_now;
    _core->Tick();
}

CloudAnswer JourneyCloud::Handle(const CloudRequest& request)
{
    // A listener's request may be answered after this function has returned, so the answer must outlive the call.
    const auto answer = std::make_shared<CloudAnswer>(CloudAnswer{0, "{}"});
    _core->Handle(request, [answer](CloudAnswer given) { *answer = std::move(given); });
    return *answer;
}

Json JourneyCloud::Request(const std::string& name, const std::string& operation, const Json& body)
{
    return Post(operation, body, GetOrCreateAccount(name).At("token").AsText());
}

const Json& JourneyCloud::GetOrCreateAccount(const std::string& name)
{
    if (!_accounts.contains(name))
    {
        Json request = Json::Parse(R"({"phrase":"a played phrase","create":true})");
        request.Set("name", "played " + std::to_string(_accounts.size()));
        _accounts[name] = Post("account", request, "");
    }
    return _accounts.at(name);
}

Json JourneyCloud::Post(const std::string& operation, const Json& body, const std::string& token)
{
    const CloudAnswer answer =
        Handle({.Path = "/v1/" + operation, .Authorization = "Bearer " + token, .Body = body.Write()});
    Json table = Json::Parse(answer.Body);
    table.Set("status", answer.Status);
    return table;
}
