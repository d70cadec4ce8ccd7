#include "app/journeys/CloudJourneyFunctions.h"

#include "app/journeys/JourneyWorld.h"
#include "engine/journeys/JourneyPlayer.h"
#include "services/cloud/client/CloudSession.h"

namespace
{
// To a script, an empty list is the same as an empty table. It becomes a list wherever the stored document has one.
Json RestoreEmptyLists(const Json& value, const Json* stored)
{
    if (!stored || !value.IsObject())
        return value;
    if (stored->IsArray() && value.Members().empty())
        return Json::Array();
    Json table = Json::Object();
    for (const auto& [name, member] : value.Members())
        table.Set(name, RestoreEmptyLists(member, stored->Find(name)));
    return table;
}

Json ReadScriptDocument(JourneyCloud& cloud, const std::string& path, const Json& value)
{
    if (value.IsText())
        return Json::Parse(value.AsText());
    const std::optional<Json> stored = cloud.Core().ReadDocument(path);
    return RestoreEmptyLists(value, stored ? &*stored : nullptr);
}

Json RequestByScript(JourneyCloud& cloud, const std::string& name, const std::string& operation, Json request)
{
    if (request.IsText())
        request = Json::Parse(request.AsText());
    else if (request.Find("path") && request.Find("body"))
        request.Set("body", ReadScriptDocument(cloud, request.At("path").AsText(), request.At("body")));
    return cloud.Request(name, operation, request.IsNull() ? Json::Object() : request);
}

RequestLoss ParseLoss(const std::string& how)
{
    if (how != "lost" && how != "unanswered")
        throw ArgumentError("a request is \"lost\" or \"unanswered\", not \"" + how + "\"");
    return how == "lost" ? RequestLoss::Lost : RequestLoss::Unanswered;
}
}

void AddCloudJourneyFunctions(JourneyFunctions& functions, JourneyWorld& world)
{
    // Publishes a document of the remote configuration, given as text or as a table. Running games receive it at once.
    functions.Add(
        "remote", [&world](std::string key, Json document)
        { world.Transport().Publish(key, document.IsText() ? document.AsText() : document.Write()); });
    // Returns the current player's id, even while their game is not running. With a name, returns the id of the account
    // that "request" uses for it.
    functions.Add(
        "userId",
        [&world](std::optional<std::string> name)
        {
            return name ? world.Cloud().UserIdOf(*name)
                        : CloudSession(world.Transport()).User().value_or(CloudUser()).Id;
        });
    // Both functions bypass all access rules. A document is a table or its JSON text; nil means that it does not exist.
    functions.Add("document", [&world](std::string path) { return world.Cloud().Core().ReadDocument(path); });
    functions.Add(
        "setDocument",
        [&world](std::string path, std::optional<Json> value)
        {
            if (value)
                value = ReadScriptDocument(world.Cloud(), path, *value);
            world.Cloud().Core().WriteDocument(path, value);
        });
    functions.Add(
        "request", [&world](std::string name, std::string operation, Json body)
        { return RequestByScript(world.Cloud(), name, operation, std::move(body)); });
    // Between two runs of the game, moves the current player to the server with this address, which is created on first
    // use. An empty address leaves the server.
    functions.Add(
        "joinServer",
        [&world](JourneyPlayer& player, std::string address)
        {
            if (player.IsRunning())
                throw InvalidState("a game joins a server when it starts");
            world.JoinServer(address);
        });
    // Whether players can reach the cloud. Their devices believe that they are online either way.
    functions.Add("cloudUp", [&world](bool isUp) { world.Cloud().SetIsUp(isUp); });
    // Whether another server answers in place of the one that the current player has joined.
    functions.Add(
        "foreignServer",
        [&world](bool isForeign)
        {
            world.Transport().IsUp = !isForeign;
            world.Transport().IsServerForeign = isForeign;
        });
    // From now on, every answer of the cloud takes this many seconds, as over a slow connection.
    functions.Add("cloudDelay", [&world](double seconds) { world.Cloud().SetDelay(seconds); });
    // Makes the current player's next request of this kind fail: it is "lost" (never arrives) or "unanswered" (is
    // carried out, but the answer is lost).
    functions.Add(
        "cloudFails",
        [&world](std::string operation, std::string how) { world.Transport().LoseNext(operation, ParseLoss(how)); });
}
