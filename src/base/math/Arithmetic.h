#pragma once

#include <concepts>
#include <cstdint>
#include <exception>
#include <functional>

// Divides whole numbers; dividing by 0 is an error instead of the end of the game.
int32_t Divide(int32_t a, int32_t b);
int64_t Divide(int64_t a, int64_t b);

// What is left over by Divide, with the sign of a.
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

// Passes a divisor on unless it is zero.
template <class T>
T ZeroAssay(T value, const std::function<std::exception_ptr()>& onExceptionCreate = {})
{
    if (value == T())
        ThrowZero(onExceptionCreate);
    return value;
}
}
