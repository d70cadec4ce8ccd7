#include "base/hashes/Hashes.h"
#include "base/errors/Errors.h"

#include <gtest/gtest.h>

TEST(Hashes, Md5)
{
    EXPECT_EQ(GetMD5(""), "D41D8CD98F00B204E9800998ECF8427E");
    EXPECT_EQ(GetMD5("abc"), "900150983CD24FB0D6963F7D28E17F72");
}

TEST(Hashes, Base64)
{
    const std::pair<std::string, const char*> cases[] = {
        {"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {std::string("\0\xFF\xFE", 3), "AP/+"}};
    for (const auto& [bytes, text] : cases)
    {
        EXPECT_EQ(ToBase64(bytes), text);
        EXPECT_EQ(FromBase64(text), bytes);
    }
    EXPECT_EQ(FromBase64("Zm9v\r\nZg=="), "foof");
    for (const char* text : {"Z", "Zg=", "Zg==Zg==", "Z===", "Zm9-", "===="})
        EXPECT_THROW(FromBase64(text), FormatError) << text;
}

TEST(HashesTest, Fnv1aTakesWholeUtf16Units)
{
    EXPECT_EQ(GetFnv1a("abc"), 0x1A47E90Bu);
    EXPECT_EQ(GetFnv1a("😀"), ((2166136261u ^ 0xD83D) * 16777619u ^ 0xDE00) * 16777619u);
}
