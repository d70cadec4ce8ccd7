#include "game/app/StartOptions.h"

#include "base/errors/Errors.h"
#include "game/texts/languages/LocaleNames.h"

#include <algorithm>
#include <cstdio>

namespace
{
Vec2 ParseSize(const std::string& text)
{
    int width = 0;
    int height = 0;
    char rest = 0;
    if (std::sscanf(text.c_str(), "%5dx%5d%c", &width, &height, &rest) != 2 || std::min(width, height) < 100 ||
        std::max(width, height) > 8192)
        throw ArgumentError("A size is written as 1080x1920, not as " + text + ".");
    return {float(width), float(height)};
}

std::string ParseLanguage(const std::string& text)
{
    if (std::ranges::find(LocaleNames, text) == LocaleNames.end())
        throw ArgumentError("The game does not speak " + text + ". ./play --help lists its languages.");
    return text;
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
            if (i + 1 == arguments.size())
                throw ArgumentError(name + " needs a value. ./play --help lists the options.");
            return arguments[++i];
        };
        if (name == "--size")
            options.Size = ParseSize(value());
        else if (name == "--language")
            options.Language = ParseLanguage(value());
        else if (name == "--data")
            options.Data = value();
        else if (name == "--journey")
            options.Journey = value();
        else if (name == "--benchmark")
            options.IsBenchmark = true;
        else if (name == "--fresh")
            options.IsFresh = true;
        else
            throw ArgumentError("There is no option " + name + ". ./play --help lists them.");
    }
    return options;
}
