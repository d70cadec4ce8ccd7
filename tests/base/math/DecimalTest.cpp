#include "base/math/Decimal.h"

#include "base/json/Records.h"

#include <cmath>
#include <gtest/gtest.h>

TEST(DecimalTest, CalculatesExactlyAndKeepsItsPlaces)
{
    const std::string largest = "79228162514264337593543950335";
    const std::vector<std::tuple<std::string, char, std::string, std::string>> cases{
        {"0.1", '+', "0.20", "0.30"},
        {"0.1", '-', "0.25", "-0.15"},
        {"-1.5", '+', "1.5", "0.0"},
        {largest, '-', "0.0000000000000000000000000001", largest},
        {"0.01", '*', "1.0", "0.010"},
        {"0.0015", '*', "1000", "1.5000"},
        {"-1.5", '*', "1.2", "-1.80"},
        {"0.3333333333333333333333333333", '*', "0.3333333333333333333333333333", "0.1111111111111111111111111111"},
        {"123456789012345.6789", '*', "98765432109876.54321", "12193263113702179522374638011"},
        {"0.05", '/', "2", "0.025"},
        {"1", '/', "0.01", "100"},
        {"2", '/', "3", "0.6666666666666666666666666667"},
        {"-100", '/', "3", "-33.333333333333333333333333333"},
    };
    for (const auto& [left, sign, right, expected] : cases)
    {
        const Decimal a = Decimal::Parse(left);
        const Decimal b = Decimal::Parse(right);
        const Decimal result = sign == '+' ? a + b : sign == '-' ? a - b : sign == '*' ? a * b : a / b;
        EXPECT_EQ(result.ToString(), expected) << left << sign << right;
    }
    EXPECT_THROW(Decimal::Parse(largest) + 1, RangeError);
    EXPECT_THROW(Decimal::Parse(largest) * 2, RangeError);
    EXPECT_THROW(Decimal(1) / 0, DivisionByZero);
}

TEST(DecimalTest, ComparesByValueAndRoundsHalvesToEven)
{
    EXPECT_TRUE(Decimal::Parse("0.010") == Decimal::Parse("1e-2"));
    EXPECT_TRUE(Decimal::Parse("-0.2") < Decimal::Parse("-0.1") && Decimal::Parse("-0.1") < 0);
    EXPECT_TRUE(Decimal::Parse("1e-28") < Decimal::Parse("1e28") && Decimal::Parse("-0") == 0);
    for (const auto& [text, rounded] :
         {std::pair("0.15", "0.2"), {"0.25", "0.2"}, {"0.2501", "0.3"}, {"-0.05", "0.0"}, {"9.96", "10.0"}, {"7", "7"}})
        EXPECT_EQ(Decimal::Parse(text).Round(1).ToString(), rounded);
}

TEST(DecimalTest, ComesFromDoublesAndDocuments)
{
    EXPECT_EQ(Decimal::FromDouble(0.1 + 0.2).ToString(), "0.3");
    EXPECT_EQ(Decimal::FromDouble(double(12.3456f) / 1000).ToString(), "0.0123456001281738");
    EXPECT_EQ(Decimal::FromDouble(1200).ToString(), "1200");
    EXPECT_EQ(Decimal::FromDouble(1e-300).ToString(), "0");
    EXPECT_EQ(Decimal::Parse("0.1").ToDouble(), 0.1);
    EXPECT_THROW(Decimal::FromDouble(1e30), RangeError);
    EXPECT_THROW(Decimal::FromDouble(std::nan("")), RangeError);

    EXPECT_EQ(WriteRecord(ReadRecord<std::vector<Decimal>>("[1.50,2E+2,-3e-3]")), "[1.50,200,-0.003]");
    for (const char* text : {"[\"1\"]", "[null]", "[1e40]"})
        EXPECT_THROW(ReadRecord<std::vector<Decimal>>(text), FormatError) << text;
    for (const char* text : {"", "-", ".", "1.2.3", "1e", "1x"})
        EXPECT_FALSE(Decimal::TryParse(text)) << text;
}
