#include "base/math/Arithmetic.h"
#include "base/errors/Errors.h"

#include <gtest/gtest.h>

#include <cmath>
#include <limits>

TEST(Arithmetic, ErrorsInsteadOfUndefinedBehaviour)
{
    EXPECT_EQ(Divide(-7, 2), -3);
    EXPECT_EQ(Remainder(-7, 2), -1);
    EXPECT_THROW(Divide(1, 0), DivisionByZero);
    EXPECT_THROW(Remainder(1, 0), DivisionByZero);
    EXPECT_THROW(Divide(INT32_MIN, -1), RangeError);
    EXPECT_EQ(Remainder(INT32_MIN, -1), 0);

    EXPECT_EQ(ToInt(-2.9), -2);
    EXPECT_EQ(ToInt(2147483647.9), INT32_MAX);
    EXPECT_THROW(ToInt(2147483648.0), RangeError);
    EXPECT_THROW(ToInt(std::nan("")), RangeError);
    EXPECT_THROW(ToInt64(std::numeric_limits<double>::infinity()), RangeError);

    EXPECT_EQ(Ex::ZeroAssay(7), 7);
    EXPECT_THROW(Ex::ZeroAssay(0), DivisionByZero);
    EXPECT_THROW(Ex::ZeroAssay(0, [] { return std::make_exception_ptr(InvalidState("x")); }), InvalidState);
}

TEST(Arithmetic, HalvesGoToTheEvenNeighbour)
{
    const std::pair<double, int> cases[] = {{0.5, 0},   {1.5, 2},   {2.5, 2}, {11.5, 12}, {-0.5, 0},
                                            {-1.5, -2}, {-2.5, -2}, {2.4, 2}, {2.6, 3}};
    for (const auto& [value, rounded] : cases)
        EXPECT_EQ(RoundToInt(value), rounded) << value;
}
