#pragma once

#include "base/enums/Enum.h"
#include "base/events/Callback.h"

#include <exception>
#include <string>

namespace Bi
{
ENUM(LogTag, System = 0, Event = 1, Exception = 2, WordSelected = 3)

using LogFunc = Callback<LogTag, std::string>;
using ExceptionFunc = Callback<LogTag, std::exception_ptr>;

// Where every part of the library says what it does and what went wrong.
class IInternalLogger
{
public:
    virtual ~IInternalLogger() = default;

    virtual IInternalLogger& SetupLog(LogFunc funcLog) = 0;
    virtual IInternalLogger& SetupException(ExceptionFunc funcLogException) = 0;
    virtual void Log(LogTag tag, const std::string& message) = 0;
    virtual void LogException(const std::exception_ptr& exception) = 0;

    // Runs a step and logs any exception instead of passing it on. Returns false if there was one.
    template <class Step>
    bool Try(Step&& step)
    {
        try
        {
            step();
            return true;
        }
        catch (...)
        {
            LogException(std::current_exception());
            return false;
        }
    }
};
}
