#include "app/journeys/JourneyBiServer.h"

#include "app/journeys/JourneyWorld.h"
#include "base/hashes/Gzip.h"
#include "bi/record/FinalEventFormHandler.h"
#include "bi/sending/ISendEventService.h"
#include "engine/app/App.h"
#include "engine/journeys/JourneyFunctions.h"

namespace
{
constexpr size_t MaxBiRecordsPerName = 200;
constexpr size_t MaxBiNames = 1000;
constexpr size_t MaxBiPostBytes = 4'000'000;

void KeepNewestText(std::deque<std::string>& list, const std::string& text, size_t limit)
{
    list.push_back(text);
    if (list.size() > limit)
        list.pop_front();
}
}

void JourneyBiServer::Reset(const Json& options)
{
    _answer = Bi::RequestResultInfo::SuccessCode;
    _repeats = 0;

    const Json* isWanted = options.Find("biServer");
    const bool hasServer = _world.Cloud().HasServer();
    if (!hasServer && !(isWanted && isWanted->AsBool()))
        return;
    const std::string host = hasServer ? JourneyCloud::ServerAddress : "https://reports.example.org";
    _world.Settings().Set("ReportsHost", host);
    _world.Web().Handle(host + "/", [this](const HttpRequest& request) { return Receive(request); });
}

void JourneyBiServer::BeforeStart(App& app)
{
    _accepted.clear();
    _acceptedNames.clear();
    app.Services().BindInstance<Bi::IEventReceiveHandler>(*this);
}

void JourneyBiServer::AddJourneyFunctions(JourneyFunctions& functions)
{
    // Returns the parameters of the newest events with this name that the client has accepted in this run. Without a
    // name, returns the names of the newest events.
    functions.Add(
        "biReports", [this](std::optional<std::string> name) { return name ? Reports(*name) : ReportedNames(); });
    // Returns the complete records of this event that the server has stored, in order of arrival. Without a name,
    // returns all records.
    functions.Add("biStored", [this](std::optional<std::string> name) { return Stored(name.value_or("")); });
    // How many records the server has ignored because it already had them.
    functions.Add("biRepeats", [this] { return _repeats; });
    // From now on, the server answers posts with this status. It stores their records only if the status is 201.
    functions.Add("biAnswer", [this](int status) { _answer = status; });
    // The addresses of all requests since "start", to any host.
    functions.Add(
        "webRequests",
        [this]
        {
            Json addresses = Json::Array();
            for (const std::string& address : _world.Web().RequestedUrls())
                addresses.Add(address);
            return addresses;
        });
}

void JourneyBiServer::HandleReceiveEvent(const std::string& eventName, const std::string& eventJson)
{
    KeepNewestText(_accepted[eventName], eventJson, MaxBiRecordsPerName);
    KeepNewestText(_acceptedNames, eventName, MaxBiNames);
}

HttpResponse JourneyBiServer::Receive(const HttpRequest& request)
{
    if (!_world.Cloud().IsUp())
        return {HttpResult::ConnectionError, 0, "cannot reach the host", {}};
    const bool isPost = request.Method == HttpMethod::Post;
    if (isPost && _answer != Bi::RequestResultInfo::SuccessCode)
        return ScriptedHttpClient::Status(_answer);
    const std::string path = request.Url.substr(request.Url.find('/', std::size("https://")));
    const CloudAnswer answer =
        _world.Cloud().Handle({.Method = isPost ? "POST" : "GET", .Path = path, .Body = request.Body});
    if (answer.Status == Bi::RequestResultInfo::SuccessCode)
    {
        const Json records = Json::Parse(Gunzip(request.Body, MaxBiPostBytes));
        _repeats += (records.IsArray() ? int(records.Items().size()) : 1) - Json::Parse(answer.Body).At("new").AsInt();
    }
    HttpResponse response = ScriptedHttpClient::Status(answer.Status);
    response.Body = answer.Body;
    return response;
}

Json JourneyBiServer::Reports(const std::string& name) const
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

Json JourneyBiServer::ReportedNames() const
{
    Json list = Json::Array();
    for (const std::string& name : _acceptedNames)
        list.Add(name);
    return list;
}

Json JourneyBiServer::Stored(const std::string& name) const
{
    Json list = Json::Array();
    _world.Cloud().Core().ForEachReport(
        [&](const std::string& text)
        {
            const Json record = Json::Parse(text);
            if (name.empty() || record.At(Bi::BiContainerKeys::Event).At(Bi::BiEventKeys::EventName).AsText() == name)
                list.Add(record);
        });
    return list;
}
