#pragma once

#include "base/json/Json.h"
#include "base/objects/Object.h"

#include <optional>
#include <string>
#include <string_view>

// Logs the input and the answers of scripts, for the people who write them.
class LuaLogger : public Object
{
public:
    // Developer tools switch it on.
    bool IsEnabled = false;

    void LogMethod(std::string_view name) const;
    void LogDimension(std::string_view name, const Json& value) const;
    void LogResult(std::string_view methodName, const std::optional<std::string>& value) const;
    void LogFallback(std::string_view serviceName) const;

    // "null", "text", "[1, 2]", "{a: 1}".
    static std::string FormatValue(const Json& value);

private:
    void LogMessage(const std::string& message) const;
};
