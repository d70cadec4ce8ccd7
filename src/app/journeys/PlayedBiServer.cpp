#include "app/journeys/PlayedBiServer.h"

#include "app/journeys/PlayedWorld.h"
#include "base/hashes/Gzip.h"
#include "bi/record/FinalEventFormHandler.h"
#include "bi/sending/ISendEventService.h"
#include "engine/app/App.h"
#include "engine/journeys/JourneyWords.h"

namespace
{
constexpr size_t BiRecordsKeptOfAName = 200;
constexpr size_t BiNamesKept = 1000;
constexpr size_t LargestBiPost = 4'000'000;

void KeepNewestText(std::deque<std::string>& list, const std::string& text, size_t limit)
{
    list.push_back(text);
    if (list.size() > limit)
        list.pop_front();
}
}

void PlayedBiServer::Reset(const Json& options)
{
    _answer = Bi::RequestResultInfo::SuccessCode;
    _stored.clear();
    _knownIds.clear();
    _repeats = 0;

    const Json* isWanted = options.Find("biServer");
    if (!isWanted || !isWanted->AsBool())
        return;
    const std::string host = "https://reports.example.org";
    _world.Settings().Set("ReportsHost", host);
    _world.Web().Handle(host + "/event", [this](const HttpRequest& request) { return Receive(request); });
    _world.Web().Handle(
        host + "/api/v1/user-lookup", [](const HttpRequest&) { return ScriptedHttpClient::Ok(R"({"country":"DE"})"); });
}

void PlayedBiServer::BeforeStart(App& app)
{
    _accepted.clear();
    _acceptedNames.clear();
    app.Services().BindInstance<Bi::IEventReceiveHandler>(*this);
}

void PlayedBiServer::AddWords(JourneyWords& words)
{
    // The parameters of the events that the client has accepted in this run; without a name, the names of all.
    words.Add("biReports", [this](std::optional<std::string> name) { return name ? Reports(*name) : ReportedNames(); });
    // The whole records of an event at the server, in the order of their arrival; without a name, all of them.
    words.Add("biStored", [this](std::optional<std::string> name) { return Stored(name.value_or("")); });
    // How many records the server has ignored because it knew them.
    words.Add("biRepeats", [this] { return _repeats; });
    // The server answers posts with this status from now on, and keeps them only at 201.
    words.Add("biAnswer", [this](int status) { _answer = status; });
    // The addresses of all requests since "start", to any host.
    words.Add(
        "webRequests",
        [this]
        {
            Json addresses = Json::Array();
            for (const std::string& address : _world.Web().RequestedUrls())
                addresses.Add(address);
            return addresses;
        });
}

void PlayedBiServer::HandleReceiveEvent(const std::string& eventName, const std::string& eventJson)
{
    KeepNewestText(_accepted[eventName], eventJson, BiRecordsKeptOfAName);
    KeepNewestText(_acceptedNames, eventName, BiNamesKept);
}

HttpResponse PlayedBiServer::Receive(const HttpRequest& request)
{
    if (_answer != Bi::RequestResultInfo::SuccessCode)
        return ScriptedHttpClient::Status(_answer);
    try
    {
        const Json body = Json::Parse(Gunzip(request.Body, LargestBiPost));
        for (const Json& record : body.IsArray() ? body.Items() : std::vector<Json>(1, body))
            Keep(record);
        return ScriptedHttpClient::Status(_answer);
    }
    catch (const FormatError&)
    {
        return ScriptedHttpClient::Status(400);
    }
}

void PlayedBiServer::Keep(const Json& record)
{
    const std::string id = Bi::GetEventIdFromEvent(record);
    if (id.empty())
        return;
    if (_knownIds.insert(id).second)
        _stored.push_back(record);
    else
        ++_repeats;
}

Json PlayedBiServer::Reports(const std::string& name) const
{
    Json list = Json::Array();
    if (const auto records = _accepted.find(name); records != _accepted.end())
    {
        for (const std::string& text : records->second)
        {
            const Json record = Json::Parse(text);
            const Json* parameters = record.At(Bi::BiContainerKeys::Event).Find(Bi::BiEventKeys::EventData);
            list.Add(parameters ? *parameters : Json::Object());
        }
    }
    return list;
}

Json PlayedBiServer::ReportedNames() const
{
    Json list = Json::Array();
    for (const std::string& name : _acceptedNames)
        list.Add(name);
    return list;
}

Json PlayedBiServer::Stored(const std::string& name) const
{
    Json list = Json::Array();
    for (const Json& record : _stored)
        if (name.empty() || record.At(Bi::BiContainerKeys::Event).At(Bi::BiEventKeys::EventName).AsText() == name)
            list.Add(record);
    return list;
}
