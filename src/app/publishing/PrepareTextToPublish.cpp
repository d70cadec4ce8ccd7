#include "app/publishing/PrepareTextToPublish.h"

#include "app/journeys/JourneyWorld.h"
#include "app/publishing/DocumentToPublish.h"
#include "app/publishing/ScriptToPublish.h"
#include "base/text/Format.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"
#include "engine/journeys/JourneyPlayer.h"
#include "kit/config/RemoteConfigService.h"

#include <functional>
#include <optional>

namespace
{
constexpr double SecondsToStart = 4;
constexpr double SecondsToApply = 3;

std::string ReadValue(const std::filesystem::path& file)
{
    const auto text = ReadWholeFile(file);
    if (!text)
        throw ArgumentError(file.string() + " cannot be read.");
    // The line break at the end of the file is not part of a value such as "true".
    return std::string(Trim(*text));
}

Json ReadDocument(const std::string& key, const std::string& text)
{
    try
    {
        if (Json document = Json::Parse(text); document.IsObject())
            return document;
    }
    catch (const FormatError& error)
    {
        throw ArgumentError(key + " is not valid JSON: " + error.what() + ".");
    }
    throw ArgumentError(key + " must be a JSON object with \"version\" and \"config\".");
}

JsonConfigVersion VersionOf(const std::string& key, const Json& document)
{
    const Json* version = document.Find("version");
    try
    {
        if (version)
            return JsonConfigVersion(version->IsNumber() ? version->NumberText() : version->AsText());
    }
    catch (const std::exception&)
    {
    }
    throw ArgumentError(key + " needs a \"version\" such as \"1.2.0\".");
}

// Returns 0 if there is no text, or one that no game can read. The operator must be able to replace such a text.
JsonConfigVersion PublishedVersion(const std::string& key, const Json* text)
{
    try
    {
        return text ? VersionOf(key, ReadDocument(key, text->AsText())) : JsonConfigVersion();
    }
    catch (const ArgumentError&)
    {
        return {};
    }
}

// Returns the next version. Versions consist of three numbers, the last two below 100.
std::string VersionAfter(const JsonConfigVersion& version)
{
    const std::vector<std::string> parts = Split(version.ToString(), ".");
    const int next = (ParseInt(parts[0]) * 100 + ParseInt(parts[1])) * 100 + ParseInt(parts[2]) + 1;
    return Format("{0}.{1}.{2}", next / 10'000, next / 100 % 100, next % 100);
}

// Runs a check, and names the key if it throws an error.
void Try(const std::string& key, const std::function<void()>& check)
{
    try
    {
        check();
    }
    catch (const std::exception& error)
    {
        throw ArgumentError("The game cannot use " + key + ": " + error.what() + ".");
    }
}

// A game with a cloud of its own, in which a value is tried before it is published to the players. It has what they
// have already, because documents refer to each other: a placement to a sale, a sale to an offer of the shop.
class TrialGame
{
public:
    explicit TrialGame(const Json& published)
    {
        for (const auto& [key, text] : published.Members())
            _world.Transport().Publish(key, text.AsText());
        _player.Start({});
        _player.Run(SecondsToStart);
    }
    ~TrialGame() { ExceptionLog::Clear(); }

    template <class T>
    T& Get()
    {
        return _player.Services().Get<T>();
    }

    Container& Services() { return _player.Services(); }

    // Publishes a value to this game only. Throws the first error that the game reports.
    void Publish(const std::string& key, const std::string& text)
    {
        ExceptionLog::Clear();
        _world.Transport().Publish(key, text);
        _player.Run(SecondsToApply);
        if (const auto faults = ExceptionLog::Entries(); !faults.empty())
            throw ArgumentError("The game cannot use this value. " + faults[0]);
    }

private:
    JourneyWorld _world;
    JourneyPlayer _player{_world};
};

void CheckMembers(const IJsonConfig& document, const Json& record)
{
    std::vector<std::string> unknown;
    Try(document.Name(),
        [&]
        {
            document.CheckConfig(record);
            unknown = document.FindUnknownMembers(record);
        });
    if (!unknown.empty())
        throw ArgumentError("The game does not know these members: " + Join(unknown, ", ") + ".");
}

// The published text is what players have now; null if there is none.
std::string PrepareDocument(
    const ValueToPublish& value, const Json* publishedText, const IJsonConfig& document, TrialGame& game)
{
    const std::string& key = value.Key;
    Json offered = ReadDocument(
        key, value.File.empty() ? RemoteValueText(game.Get<RCConsts>().GetDefaultJson(key)) : ReadValue(value.File));
    const Json* record = offered.Find("config");
    if (!record && !offered.Find("url"))
        throw ArgumentError(key + " has no \"config\".");
    if (record)
        CheckMembers(document, *record);

    const JsonConfigVersion highest = std::max(*document.Version(), PublishedVersion(key, publishedText));
    if (VersionOf(key, offered) <= highest)
        offered.Set("version", VersionAfter(highest));
    const std::string text = offered.Write();
    // Without "config", the document names a "url" from which only the games load it, so it cannot be tried here.
    if (record)
    {
        game.Publish(key, text);
        if (*document.Version() != VersionOf(key, offered))
            throw ArgumentError("The game does not accept this document.");
        // What came with the game can always be had back, whatever else is published.
        if (!value.File.empty())
            CheckDocument(document, game.Services());
    }
    return text;
}
}

std::string PrepareTextToPublish(const ValueToPublish& value)
{
    const Json published = Json::Parse(ReadValue(value.Published));
    TrialGame game(published);
    const RemoteValue* builtIn = game.Get<RCConsts>().TryGetDefaultJson(value.Key);
    const auto& documents = game.Get<RemoteConfigService>().RegisteredConfigs();
    IJsonConfig* const* document = documents.Find(value.Key);
    // A key that only older games know can still be withdrawn. The list of testers is the only value without a built-in
    // one.
    if (!value.File.empty() && !builtIn && !document && value.Key != "dev_fb_id_list")
        throw ArgumentError(
            "The game knows no " + value.Key +
            ". A key is the name of a document in content/configs that has a \"version\", without \".json\", or of a "
            "value in SingleValues.json.");
    if (document && (*document)->Version())
        return PrepareDocument(value, published.Find(value.Key), **document, game);
    if (value.File.empty())
        return "";
    const std::string text = ReadValue(value.File);
    if (document)
        CheckMembers(**document, text);
    game.Publish(value.Key, text);
    if (value.Key.ends_with("_lua_script"))
        CheckScript(value.Key, text, game.Services());
    if (builtIn)
        Try(value.Key, [&] { game.Get<RemoteConfigService>().ReadFromCloud(value.Key); });
    return text;
}
