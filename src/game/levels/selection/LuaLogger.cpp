#include "game/levels/selection/LuaLogger.h"

#include "base/log/Dbg.h"
#include "base/text/Split.h"

namespace
{
constexpr std::string_view LuaTag = "[Lua]";
}

void LuaLogger::LogMethod(std::string_view name) const
{
    LogMessage(Format("Method: name = {0}", name));
}

void LuaLogger::LogDimension(std::string_view name, const Json& value) const
{
    if (IsEnabled)
        LogMessage(Format("Dimension: name = {0}, value = {1}", name, FormatValue(value)));
}

void LuaLogger::LogResult(std::string_view methodName, const std::optional<std::string>& value) const
{
    LogMessage(Format("Result: methodName = {0}, value = {1}", methodName, value.value_or("null")));
}

void LuaLogger::LogFallback(std::string_view serviceName) const
{
    LogMessage(Format("Fallback: {0} remote script failed, switched to default script", serviceName));
}

std::string LuaLogger::FormatValue(const Json& value)
{
    std::vector<std::string> parts;
    switch (value.GetKind())
    {
    case Json::Kind::Text:
        return value.AsText();
    case Json::Kind::Array:
        for (const Json& item : value.Items())
            parts.push_back(FormatValue(item));
        return "[" + Join(parts, ", ") + "]";
    case Json::Kind::Object:
        for (const JsonMember& member : value.Members())
            parts.push_back(member.Name + ": " + FormatValue(member.Value));
        return "{" + Join(parts, ", ") + "}";
    default:
        return value.Write();
    }
}

void LuaLogger::LogMessage(const std::string& message) const
{
    if (IsEnabled)
        Dbg::Log(LuaTag, message);
}
