#pragma once

#include "app/journeys/PlayedPart.h"
#include "base/json/Json.h"
#include "bi/record/IEventReceiveHandler.h"

#include <deque>
#include <map>

class PlayedWorld;
struct HttpRequest;
struct HttpResponse;

// Hears what the client of our own reports accepts in each run, and leads its requests to the cloud for start{biServer
// = true} or a server.
class PlayedBiServer : public PlayedPart, public Bi::IEventReceiveHandler
{
public:
    explicit PlayedBiServer(PlayedWorld& world) : _world(world) {}

    void Reset(const Json& options) override;
    void BeforeStart(App& app) override;
    void AddWords(JourneyWords& words) override;

    void HandleReceiveEvent(const std::string& eventName, const std::string& eventJson) override;

private:
    HttpResponse Receive(const HttpRequest& request);

    Json Reports(const std::string& name) const;
    Json ReportedNames() const;
    Json Stored(const std::string& name) const;

    PlayedWorld& _world;

    // Of this run, the newest ones: records by the name of their event, and all names in their order.
    std::map<std::string, std::deque<std::string>> _accepted;
    std::deque<std::string> _acceptedNames;

    int _answer = 0;
    int _repeats = 0;
};
