#pragma once

#include "base/geometry/Color.h"
#include "base/text/Letters.h"

#include <map>
#include <string>

// The colours of the parts of a log line, for a console that supports colours. Parts that are not listed are white.
struct ParameterColorsViewConfig
{
    using Table = std::map<std::string, Color>;

    Color Subtag;
    // By the name of the part in the log's format. The level itself is coloured by its value, such as "Error".
    Table LogParameters = {{"Time", Color::Hex(0x20A549)},       {"TimeUtc", Color::Hex(0x20A549)},
                           {"EngineTime", Color::Hex(0x20A549)}, {"Debug", Color::Hex(0xC4C4C4)},
                           {"Warning", Color::Hex(0xE7B212)},    {"Error", Color::Hex(0xFF534A)},
                           {"Fatal", Color::Hex(0xFF534A)},      {"Exception", Color::Hex(0xFF534A)},
                           {"ThreadId", Color::Hex(0x00FFFF)},   {"MessageId", Color::Hex(0xFCEC52)}};
    // By the type of a value in the message.
    Table MessageParameters = {
        {"DateTime", Color::Hex(0x20A549)},
        {"TimeSpan", Color::Hex(0x20A549)},
        {"String", Color::Hex(0xF5DFB5)},
        {"Guid", Color::Hex(0x089308)},
        {"Exception", {0.789f, 0.090f, 0.071f}}};
    Table Tags;

    Color GetLogParameterColor(const std::string& key, const std::string& levelName) const
    {
        return Find(LogParameters, EqualIgnoringCase(key, "LogLevel") ? levelName : key);
    }
    Color GetMessageParameterColor(const std::string& kind) const { return Find(MessageParameters, kind); }
    Color GetTagColor(const std::string& tag) const { return Find(Tags, tag); }

private:
    static Color Find(const Table& table, const std::string& name)
    {
        return table.contains(name) ? table.at(name) : Color();
    }
};
