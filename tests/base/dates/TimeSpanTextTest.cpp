#include "base/dates/TimeSpan.h"

#include <gtest/gtest.h>

TEST(TimeSpanText, IsReadAsItIsWritten)
{
    for (const char* text : {"00:00:00", "23:59:59.0000001", "-1.00:00:00", "12.03:04:05.5000000"})
    {
        const auto span = ParseTimeSpan(text);
        ASSERT_TRUE(span) << text;
        EXPECT_EQ(FormatValue(*span, {}), text);
    }
    for (const char* text : {"", "1", "24:00:00", "01:60:00", "1:02:03", "01:02:03.", "01:02:03 "})
        EXPECT_FALSE(ParseTimeSpan(text)) << text;
}
