#pragma once

#include "app/journeys/JourneyWorldPart.h"
#include "base/json/Json.h"
#include "bi/record/IEventReceiveHandler.h"

#include <deque>
#include <map>

class JourneyWorld;
struct HttpRequest;
struct HttpResponse;

// Records which events the client for our own reports accepts in each run. With start{biServer = true} or start{server
// = true}, it also passes the client's requests on to the cloud.
class JourneyBiServer : public JourneyWorldPart, public Bi::IEventReceiveHandler
{
public:
    explicit JourneyBiServer(JourneyWorld& world) : _world(world) {}

    void Reset(const Json& options) override;
    void BeforeStart(App& app) override;
    void AddJourneyFunctions(JourneyFunctions& functions) override;

    void HandleReceiveEvent(const std::string& eventName, const std::string& eventJson) override;

private:
    HttpResponse Receive(const HttpRequest& request);

    Json Reports(const std::string& name) const;
    Json ReportedNames() const;
    Json Stored(const std::string& name) const;

    JourneyWorld& _world;

    // The newest events of this run: their records by event name, and all names in order.
    std::map<std::string, std::deque<std::string>> _accepted;
    std::deque<std::string> _acceptedNames;

    int _answer = 0;
    int _repeats = 0;
};
