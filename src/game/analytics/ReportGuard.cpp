#include "game/analytics/ReportGuard.h"

#include "base/log/ExceptionLog.h"

void ReportGuard::operator()(const std::function<void()>& report)
{
    try
    {
        report();
    }
    catch (...)
    {
        if (_logged.insert(ExceptionLog::Describe(std::current_exception())).second)
            ExceptionLog::Write(_name, std::current_exception());
    }
}
