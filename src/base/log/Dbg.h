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

// The game's log, usable from any thread. It is off by default, but exceptions are always logged. The first value of a
// message is a tag: Dbg::Log("[Ads]", "loaded", count).
namespace Dbg
{
void SetupLoggerEnabled(bool isEnabled);
bool IsEnabled();

// Sends messages to this function instead of the console; an empty function restores the console.
void SetWriter(std::function<void(LogLevel, const std::string&)> writer);

// Writes the values in one line, each followed by a space.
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

// Writes a text whose placeholders are filled in as by Format().
template <class... Arguments>
void LogFormat(LogLevel level, std::string_view format, const Arguments&... arguments)
{
    if (IsEnabled())
        Write(level, {Format(format, arguments...)});
}

void LogException(const std::exception& exception);
void LogException(const std::exception_ptr& exception);
}
