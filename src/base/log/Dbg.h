#pragma once

#include "base/log/LogValue.h"

#include <exception>
#include <functional>
#include <initializer_list>
#include <string>

enum class LogLevel
{
    Debug,
    Warning,
    Error,
    Fatal
};

// The game's own log, open to every thread. It is off until somebody switches it on; exceptions always pass.
// The first value of a message is a tag: Dbg::Log("[Ads]", "loaded", count).
namespace Dbg
{
void SetupLoggerEnabled(bool isEnabled);
bool IsEnabled();

// Sends messages somewhere else than to the console; an empty function brings them back.
void SetWriter(std::function<void(LogLevel, const std::string&)> writer);

// Puts the values in a row, each with a space behind it, and writes them.
void Write(LogLevel level, std::initializer_list<LogValue> values);

template <class... Values>
void Log(const Values&... values)
{
    if (IsEnabled())
        Write(LogLevel::Debug, {LogValue(values)...});
}

template <class... Values>
void LogWarning(const Values&... values)
{
    if (IsEnabled())
        Write(LogLevel::Warning, {LogValue(values)...});
}

template <class... Values>
void LogError(const Values&... values)
{
    if (IsEnabled())
        Write(LogLevel::Error, {LogValue(values)...});
}

// One text with its places filled.
template <class... Arguments>
void LogFormat(LogLevel level, std::string_view format, const Arguments&... arguments)
{
    if (IsEnabled())
        Write(level, {Format(format, arguments...)});
}

void LogException(const std::exception& exception);
void LogException(const std::exception_ptr& exception);
}
