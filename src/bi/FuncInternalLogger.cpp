#include "bi/FuncInternalLogger.h"

#include "base/log/ExceptionLog.h"

namespace Bi
{
IInternalLogger& FuncInternalLogger::SetupLog(LogFunc funcLog)
{
    _funcLog = std::move(funcLog);
    Log(LogTag::System, "Log function set");
    return *this;
}

IInternalLogger& FuncInternalLogger::SetupException(ExceptionFunc funcLogException)
{
    _funcLogException = std::move(funcLogException);
    Log(LogTag::System, "Log exception function set");
    return *this;
}

void FuncInternalLogger::Log(LogTag tag, const std::string& message)
{
    Guarded("BI log", [&] { _funcLog(tag, message); });
}

void FuncInternalLogger::LogException(const std::exception_ptr& exception)
{
    Guarded("BI log", [&] { _funcLogException(LogTag::Exception, exception); });
}
}
