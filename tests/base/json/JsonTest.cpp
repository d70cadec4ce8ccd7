#include "base/json/Json.h"
#include "base/errors/Errors.h"

#include <gtest/gtest.h>

#include <string>

TEST(Json, KeepsOrderAndNumberTexts)
{
    const std::string text = R"({"z":1.50,"a":[true,null,-0,1e5,{}],"é":"ю","":[]})";
    EXPECT_EQ(Json::Parse(text).Write(), text);
    EXPECT_EQ(Json::Parse(R"({"a":1,"b":2,"a":3})").Write(), R"({"a":3,"b":2})");
}

TEST(Json, Escapes)
{
    EXPECT_EQ(Json::Parse(R"("\u00e9\ud83d\ude00\/\t")").AsText(), "é😀/\t");
    EXPECT_EQ(Json::Parse(R"("\ud83d\u0041")").AsText(), "\uFFFDA");
}

TEST(Json, BrokenTextsNameLineAndColumn)
{
    std::string manyValues = "[";
    for (int i = 0; i < 600'000; ++i)
        manyValues += "0,";
    const std::pair<std::string, const char*> cases[] = {
        {"", "line 1, column 1: the text ends too early"},
        {"{\n  \"a\" 1}", "line 2, column 7: \":\" is missing"},
        {"[1,]", "line 1, column 4: a value is missing"},
        {"[1 2]", "line 1, column 4: \",\" or \"]\" is missing"},
        {"{a:1}", "line 1, column 2: a name in quotes is missing"},
        {"\"a", "line 1, column 3: a text does not end"},
        {"[01]", "line 1, column 4: a number starts with 0"},
        {"nul", "line 1, column 1: a value is missing"},
        {"1 x", "line 1, column 3: the document has ended here"},
        {std::string(100000, '['), "line 1, column 202: nested too deeply"},
        {manyValues, "line 1, column 1000000: too many values"},
    };
    for (const auto& [text, message] : cases)
    {
        try
        {
            Json::Parse(text);
            ADD_FAILURE() << text;
        }
        catch (const FormatError& error)
        {
            EXPECT_STREQ(error.what(), message);
        }
    }
}
