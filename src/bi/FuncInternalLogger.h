#pragma once

#include "bi/IInternalLogger.h"

namespace Bi
{
// Hands everything to the functions of the game, and is silent without them.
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
