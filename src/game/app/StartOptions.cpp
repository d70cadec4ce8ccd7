#include "game/app/StartOptions.h"

#include "base/errors/Errors.h"

#include <algorithm>
#include <charconv>

const char* StartOptions::Help()
{
    return "./play [OPTION]…\n"
           "  --size 1080x1920   size of the window in pixels\n"
           "  --language de      language of the game: en, ru, de, fr, es, pt, it or uk\n"
           "  --data DIR         where your progress is stored\n"
           "  --fresh            play as a new player; nothing is stored, your progress stays as it is\n"
           "  --journey FILE     play a script without a window\n"
           "  --benchmark        measure how fast the game is\n"
           "  --help             this list\n";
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
            options.Language = value();
        else if (name == "--data")
            options.Data = value();
        else if (name == "--journey")
            options.Journey = value();
        else if (name == "--benchmark")
            options.IsBenchmark = true;
        else if (name == "--fresh")
            options.IsFresh = true;
        else if (name == "--help" || name == "-h")
            options.IsHelp = true;
        else
            throw ArgumentError("There is no option " + name + ". ./play --help lists them.");
    }
    return options;
}

Vec2 ParseSize(const std::string& text)
{
    int width = 0;
    int height = 0;
    const char* end = text.data() + text.size();
    const auto first = std::from_chars(text.data(), end, width);
    const bool hasBoth = first.ec == std::errc() && first.ptr != end && *first.ptr == 'x';
    const auto second = hasBoth ? std::from_chars(first.ptr + 1, end, height) : first;
    if (!hasBoth || second.ec != std::errc() || second.ptr != end || std::min(width, height) < 100 ||
        std::max(width, height) > 8192)
        throw ArgumentError("A size is written as 1080x1920, not as " + text + ".");
    return {float(width), float(height)};
}
