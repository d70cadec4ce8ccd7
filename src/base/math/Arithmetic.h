#pragma once

#include <concepts>
#include <cstdint>
#include <exception>
#include <functional>

// Integer division that throws on division by zero instead of crashing the game.
int32_t Divide(int32_t a, int32_t b);
int64_t Divide(int64_t a, int64_t b);

// The remainder of Divide, with the sign of a.
int32_t Remainder(int32_t a, int32_t b);
int64_t Remainder(int64_t a, int64_t b);

// Cuts the fraction off. Not-a-number and what does not fit are errors.
int32_t ToInt(double value);
int64_t ToInt64(double value);

// The nearest whole number; halves go to the even neighbour: 2.5 is 2, 3.5 is 4.
double RoundToEven(double value);
int32_t RoundToInt(double value);

namespace Ex
{
// Throws the given exception, or DivisionByZero without one.
[[noreturn]] void ThrowZero(const std::function<std::exception_ptr()>& onExceptionCreate);

// Returns the value, but throws when it is zero: for use as a divisor.
template <class T>
T ZeroAssay(T value, const std::function<std::exception_ptr()>& onExceptionCreate = {})
{
    if (value == T())
        ThrowZero(onExceptionCreate);
    return value;
}
}
