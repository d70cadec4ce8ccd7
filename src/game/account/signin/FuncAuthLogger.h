#pragma once

#include "base/enums/Enum.h"
#include "base/events/Callback.h"

#include <exception>
#include <string>

namespace AuthLog
{
ENUM(LogTag, System = 0, Auth = 1, Exception = 2)

using LogFunc = Callback<LogTag, std::string>;
// Receives the error message and its cause.
using ExceptionFunc = Callback<LogTag, std::string, std::exception_ptr>;
}

// Passes the log messages of the sign-in on to callbacks.
class FuncAuthLogger
{
public:
    FuncAuthLogger& SetupLog(AuthLog::LogFunc log)
    {
        _funcLog = std::move(log);
        Log(AuthLog::LogTag::System, "Log function set");
        return *this;
    }
    FuncAuthLogger& SetupException(AuthLog::ExceptionFunc logException)
    {
        _funcLogException = std::move(logException);
        Log(AuthLog::LogTag::System, "Log exception function set");
        return *this;
    }

    void Log(AuthLog::LogTag tag, const std::string& message) const { _funcLog(tag, message); }
    void LogException(const std::string& error, const std::exception_ptr& cause) const
    {
        _funcLogException(AuthLog::LogTag::Exception, error, cause);
    }

private:
    AuthLog::LogFunc _funcLog;
    AuthLog::ExceptionFunc _funcLogException;
};
