#include "app/journeys/CloudWords.h"

#include "app/journeys/PlayedWorld.h"
#include "engine/journeys/JourneyPlayer.h"
#include "services/cloud/client/CloudSession.h"

namespace
{
// A script cannot tell an empty table from an empty list.
Json AsCloudObject(Json table)
{
    return table.IsNull() || table == Json::Array() ? Json::Object() : table;
}

RequestLoss ParseLoss(const std::string& how)
{
    if (how != "lost" && how != "unanswered")
        throw ArgumentError("a request is \"lost\" or \"unanswered\", not \"" + how + "\"");
    return how == "lost" ? RequestLoss::Lost : RequestLoss::Unanswered;
}
}

void AddCloudWords(JourneyWords& words, PlayedWorld& world)
{
    // A document of the remote configuration, as text or as a table; running games are told at once.
    words.Add(
        "remote", [&world](std::string key, Json document)
        { world.Door().Publish(key, document.IsText() ? document.AsText() : document.Write()); });
    // Of the present player, also while the game is dead; or of the account that "request" uses for a name.
    words.Add(
        "userId", [&world](std::optional<std::string> name)
        { return name ? world.Cloud().UserIdOf(*name) : CloudSession(world.Door()).User().value_or(CloudUser()).Id; });
    // Both go past all rules. A document is a table or its JSON text; nil is a missing one.
    words.Add("document", [&world](std::string path) { return world.Cloud().Core().ReadDocument(path); });
    words.Add(
        "setDocument",
        [&world](std::string path, std::optional<Json> value)
        {
            if (value)
                value = value->IsText() ? Json::Parse(value->AsText()) : AsCloudObject(*value);
            world.Cloud().Core().WriteDocument(path, value);
        });
    words.Add(
        "request",
        [&world](std::string name, std::string operation, Json body) {
            return world.Cloud().Request(
                name, operation, body.IsText() ? Json::Parse(body.AsText()) : AsCloudObject(body));
        });
    // Out of reach for all, while the devices believe that they are online.
    words.Add("cloudUp", [&world](bool isUp) { world.Cloud().SetUp(isUp); });
    // The present player's next such request is "lost" (never arrives) or "unanswered" (is carried out).
    words.Add(
        "cloudFails",
        [&world](std::string operation, std::string how) { world.Door().LoseNext(operation, ParseLoss(how)); });
}
