#include "app/StartOptions.h"

#include "base/errors/Errors.h"
#include "base/files/WholeFile.h"
#include "engine/app/WindowSize.h"
#include "kit/texts/languages/LocaleNames.h"
#include "services/device/BuildSettings.h"

#include <algorithm>

namespace
{
std::string ParseLanguage(const std::string& text)
{
    if (std::ranges::find(LocaleNames, text) == LocaleNames.end())
        throw ArgumentError("The game does not speak " + text + ". --help lists its languages.");
    return text;
}

Json ReadSettings(const std::string& file)
{
    Json settings;
    try
    {
        settings = Json::Parse(ReadWholeFile(file).value());
    }
    catch (const std::exception&)
    {
        // The parser's own message is not passed on, because it may quote a secret key from the file.
        throw ArgumentError("The settings in " + file + " cannot be read as JSON.");
    }
    // Reports a mistake in the settings now, before the game starts.
    BuildSettings().Replace(settings);
    return settings;
}
}

StartOptions StartOptions::Parse(const std::vector<std::string>& arguments)
{
    StartOptions options;
    for (size_t i = 0; i < arguments.size(); ++i)
    {
        const std::string& name = arguments[i];
        const auto value = [&]() -> const std::string&
        {
            if (i + 1 == arguments.size() || arguments[i + 1].starts_with("--"))
                throw ArgumentError(name + " needs a value. --help lists the options.");
            return arguments[++i];
        };
        if (name == "--size")
            options.Size = ParseWindowSize(value());
        else if (name == "--language")
            options.Language = ParseLanguage(value());
        else if (name == "--data")
            options.Data = value();
        else if (name == "--journey")
            options.Journey = value();
        else if (name == "--to-publish")
            options.ToPublish = ValueToPublish{value()};
        else if (name == "--published" && options.ToPublish)
            options.ToPublish->Published = value();
        else if (name == "--file" && options.ToPublish)
            options.ToPublish->File = value();
        else if (name == "--settings")
            options.Settings = ReadSettings(value());
        else if (name == "--server")
        {
            options.LeavesServer = value() == "none";
            options.Server.reset();
            if (!options.LeavesServer)
                options.Server = ServerAddress::Parse(arguments[i]);
        }
        else if (name == "--help" || name == "-h")
            options.IsHelp = true;
        else if (name == "--benchmark")
            options.IsBenchmark = true;
        else if (name == "--developer")
            options.IsDeveloper = true;
        else if (name == "--fresh")
            options.IsFresh = true;
        else
            throw ArgumentError("There is no option " + name + ". --help lists them.");
    }
    return options;
}
