#include "base/geometry/ColorForms.h"

#include <gtest/gtest.h>

TEST(ColorFormsTest, StaysWithinWhatCanBeShown)
{
    EXPECT_EQ(ColorWithGamma({0.6f, 0.2f, 0.9f, 0.5f}, 2), (Color{1, 0.4f, 1, 0.5f}));
    EXPECT_EQ(ToHex(Color::Hex(0x0A7A59, 0.5f)), "0A7A59");
    EXPECT_EQ(ToHex({1.5f, -1, 0.5f}), "FF0080");
}
