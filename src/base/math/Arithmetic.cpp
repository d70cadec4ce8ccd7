#include "base/math/Arithmetic.h"

#include "base/errors/Errors.h"

#include <cmath>
#include <limits>
#include <string>

namespace
{
template <class T>
T Quotient(T a, T b)
{
    if (b == 0)
        throw DivisionByZero();
    if (b == -1 && a == std::numeric_limits<T>::min())
        throw RangeError("the quotient is too large");
    return a / b;
}

template <class T>
T Rest(T a, T b)
{
    if (b == 0)
        throw DivisionByZero();
    return b == -1 ? T(0) : T(a % b);
}

// The limits are powers of two, so a double holds them exactly.
template <class T>
T TruncateTo(double value)
{
    const double limit = std::ldexp(1.0, std::numeric_limits<T>::digits);
    const double whole = std::trunc(value);
    if (!(whole >= -limit && whole < limit))
        throw RangeError(std::to_string(value) + " does not fit into a whole number");
    return T(whole);
}
}

int32_t Divide(int32_t a, int32_t b)
{
    return Quotient(a, b);
}

int64_t Divide(int64_t a, int64_t b)
{
    return Quotient(a, b);
}

int32_t Remainder(int32_t a, int32_t b)
{
    return Rest(a, b);
}

int64_t Remainder(int64_t a, int64_t b)
{
    return Rest(a, b);
}

int32_t ToInt(double value)
{
    return TruncateTo<int32_t>(value);
}

int64_t ToInt64(double value)
{
    return TruncateTo<int64_t>(value);
}

double RoundToEven(double value)
{
    const double rounded = std::round(value);
    const bool isHalf = std::abs(value - std::trunc(value)) == 0.5;
    return isHalf ? 2 * std::round(value / 2) : rounded;
}

int32_t RoundToInt(double value)
{
    return ToInt(RoundToEven(value));
}

void Ex::ThrowZero(const std::function<std::exception_ptr()>& onExceptionCreate)
{
    if (onExceptionCreate)
        std::rethrow_exception(onExceptionCreate());
    throw DivisionByZero();
}
