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
        Log(std::current_exception());
    }
}

void ReportGuard::Log(const std::exception_ptr& error)
{
    if (_logged.insert(ExceptionLog::Describe(error)).second)
        ExceptionLog::Write(_name, error);
}
