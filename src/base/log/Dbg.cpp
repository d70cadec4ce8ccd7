#include "base/log/Dbg.h"

#include "base/log/ExceptionLog.h"
#include "base/log/GameExceptions.h"
#include "base/log/RecentLog.h"

#include <atomic>
#include <cstdio>
#include <mutex>

namespace
{
std::atomic<bool> isLoggerEnabled = false;
std::mutex writerMutex;
std::function<void(LogLevel, const std::string&)> customWriter;

const char* PrefixOf(LogLevel level)
{
    return level >= LogLevel::Error ? "error: " : level == LogLevel::Warning ? "warning: " : "";
}

void WriteToConsole(LogLevel level, const std::string& message)
{
    std::fprintf(stderr, "%s%s\n", PrefixOf(level), message.c_str());
}
}

void Dbg::SetupLoggerEnabled(bool isEnabled)
{
    isLoggerEnabled = isEnabled;
}

bool Dbg::IsEnabled()
{
    return isLoggerEnabled;
}

void Dbg::SetWriter(std::function<void(LogLevel, const std::string&)> writer)
{
    const std::lock_guard lock(writerMutex);
    customWriter = std::move(writer);
}

void Dbg::Write(LogLevel level, std::initializer_list<LogValue> values)
{
    std::string message;
    for (const LogValue& value : values)
        message += (value.IsAbsent() ? "Null" : value.Text()) + " ";
    RecentLog::Add(PrefixOf(level) + message);
    const std::lock_guard lock(writerMutex);
    if (customWriter)
        customWriter(level, message);
    else
        WriteToConsole(level, message);
}

void Dbg::LogException(const std::exception& exception)
{
    ExceptionLog::Write(ClassName(exception), exception.what());
}

void Dbg::LogException(const std::exception_ptr& exception)
{
    try
    {
        std::rethrow_exception(exception);
    }
    catch (const std::exception& known)
    {
        LogException(known);
    }
    catch (...)
    {
        ExceptionLog::Write("exception", "unknown error");
    }
}
