#pragma once

#include "base/enums/Enum.h"
#include "base/objects/Object.h"
#include "services/crashes/NativeCrashHandlers.h"

#include <algorithm>
#include <stdexcept>

ENUM(TestExceptionType, NullReference, DivideByZero, ArgumentOutOfRange)

// Causes crashes, hangs and sudden ends, so that developers can see how they are reported.
class CrashSimulator : public Object
{
public:
    static constexpr int DefaultTimeoutMs = 5000;
    static constexpr int DefaultSignaledKillDelayMs = 10000;

    explicit CrashSimulator(INativeCrashHandlers& native) : _native(native) {}

    void ForceCrash() { _native.ForceCrash(); }
    void ForceAnr(int durationMs = DefaultTimeoutMs) { _native.ForceAnr(std::max(1, durationMs)); }
    void ForceSignaledKill(int delayMs = DefaultSignaledKillDelayMs)
    {
        _native.ForceSignaledKill(std::max(0, delayMs));
    }

    [[noreturn]] static void ForceException(TestExceptionType exceptionType)
    {
        switch (exceptionType)
        {
        case TestExceptionType::NullReference:
            throw InvalidState("Null Reference Exception test");
        case TestExceptionType::DivideByZero:
            throw std::domain_error("Divide by Zero Exception test");
        case TestExceptionType::ArgumentOutOfRange:
            throw RangeError("Argument out of range exception");
        }
        throw std::runtime_error("exceptionType");
    }

private:
    INativeCrashHandlers& _native;
};
