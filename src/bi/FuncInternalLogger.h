#pragma once

#include "bi/IInternalLogger.h"

namespace Bi
{
// Passes everything on to functions of the game. Without them nothing is logged.
class FuncInternalLogger : public IInternalLogger
{
public:
    IInternalLogger& SetupLog(LogFunc funcLog) override;
    IInternalLogger& SetupException(ExceptionFunc funcLogException) override;
    void Log(LogTag tag, const std::string& message) override;
    void LogException(const std::exception_ptr& exception) override;

private:
    LogFunc _funcLog;
    ExceptionFunc _funcLogException;
};
}
