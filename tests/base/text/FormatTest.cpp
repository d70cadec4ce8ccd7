#include "base/text/Format.h"
#include "base/enums/Enum.h"
#include "base/text/Numbers.h"

#include <gtest/gtest.h>

ENUM(FormatTestColor, Red, Green)

TEST(Format, Forms)
{
    EXPECT_EQ(Format("{1} of {0:d2}, {{{0}}}", 5, "Ann"), "Ann of 05, {5}");
    EXPECT_EQ(Format("{0} {1} {2} {3}", true, FormatTestColor::Green, std::string("ї"), 0.1f), "True Green ї 0.1");

    const std::tuple<double, const char*, const char*> cases[] = {
        {1.5, "", "1.5"},
        {2.675, "0.00", "2.68"},
        {2.675, "F2", "2.68"},
        {0.5, "0", "1"},
        {9.999, "F2", "10.00"},
        {-0.001, "F2", "0.00"},
        {-1.25, "0.0", "-1.3"},
        {3, "0.##", "3"},
        {3.14159, "0.##", "3.14"},
        {7, "00", "07"},
        {12345.678, "N0", "12,346"},
        {1234567.5, "#,##0.0", "1,234,567.5"},
        {1e20, "F0", "100000000000000000000"},
    };
    for (const auto& [value, form, text] : cases)
        EXPECT_EQ(FormatValue(value, form), text) << value << " " << form;
    EXPECT_EQ(Format("{0:d2} {0:d} {1:D2} {1:0.00} {1:00}", -5, 123), "-05 -5 123 123.00 123");
}

TEST(Format, BrokenFormats)
{
    for (const char* format : {"{1}", "{-1}", "{", "}", "{0", "{a}", "{}", "{0:x}", "{0:0.0.0}"})
        EXPECT_THROW(Format(format, 1), FormatError) << format;
    EXPECT_THROW(Format("{0:d2}", 1.5), FormatError);
    EXPECT_THROW(Format("{0}"), FormatError);
}

TEST(Numbers, OnlyWholeTexts)
{
    EXPECT_EQ(ParseInt("-2147483648"), INT32_MIN);
    for (const char* text : {"", " 1", "1 ", "1,5", "2147483648", "0x1", "1.0", "+-1", "--1"})
        EXPECT_FALSE(TryParseInt(text)) << text;
    EXPECT_EQ(GroupedText(1240, ","), "1,240");
    EXPECT_EQ(GroupedText(-123456, ","), "-123,456");
    EXPECT_EQ(GroupedText(1234567, "."), "1.234.567");
    EXPECT_EQ(GroupedText(999, ","), "999");
}
