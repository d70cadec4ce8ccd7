#include "base/json/Records.h"
#include "base/json/PlainRecords.h"

#include <gtest/gtest.h>

#include <limits>

ENUM(JsonTestItem, None, Coins = 5, Hint, Last = Hint, Below = -2)

namespace
{
struct Reward
{
    JsonTestItem Type = JsonTestItem::None;
    int Count = 1;

    void Fields(Archive& a)
    {
        a("tp", Type);
        a("cnt", Count);
    }
};

struct Document
{
    std::string Title = "untitled";
    float Ratio = 0;
    double Exact = 0;
    int64_t Ticks = 0;
    bool IsOn = false;
    std::optional<int> Limit;
    std::optional<std::string> Note;
    std::vector<Reward> Rewards;
    std::vector<bool> Flags;
    OrderedMap<std::string, int> Prices;
    OrderedMap<JsonTestItem, Reward> ByItem;
    OrderedMap<int, std::string> ByDay;

    void Fields(Archive& a)
    {
        a("Title", Title);
        a("ratio", Ratio);
        a("exact", Exact);
        a("ticks", Ticks);
        a("on", IsOn);
        a("limit", Limit);
        a("note", Note);
        a("rewards", Rewards);
        a("flags", Flags);
        a("prices", Prices);
        a("items", ByItem);
        a("days", ByDay);
    }
};

struct FlatRecord
{
    std::string Name;
    std::optional<std::string> Absent;
    std::vector<int> List;
    JsonTestItem Item = JsonTestItem::Coins;
    float Time = 0.1f;

    void Fields(Archive& a)
    {
        a("Name", Name);
        a("Absent", Absent);
        a("List", List);
        a("Item", Item);
        a("Time", Time);
    }
};

std::string ErrorOf(const std::string& text)
{
    try
    {
        ReadRecord<Document>(text);
        return "";
    }
    catch (const std::exception& error)
    {
        return error.what();
    }
}
}

TEST(Records, FullFormReadsBackEqual)
{
    const std::string text =
        R"({"Title":"a \"b\"\n\u0001é","ratio":0.1,"exact":1.0,"ticks":9223372036854775807,"on":true,"limit":null,)"
        R"("note":"x","rewards":[{"tp":5,"cnt":2},{"tp":0,"cnt":1}],"flags":[true,false],"prices":{"z":1,"a":2},)"
        R"("items":{"Hint":{"tp":6,"cnt":3}},"days":{"10":"ten","-2":"two"}})";
    EXPECT_EQ(WriteRecord(ReadRecord<Document>(text)), text);
}

TEST(Records, DefaultsNamesAndUnknownMembers)
{
    const Json json = Json::Parse(
        R"({"TITLE":"t","strange":1,"limit":3.0,"rewards":[{"tp":"Hint","extra":{}},{"tp":"5"}],"prices":null})");
    const auto document = ReadRecord<Document>(json);
    EXPECT_EQ(document.Title, "t");
    EXPECT_EQ(document.Limit, 3);
    EXPECT_EQ(document.Rewards.at(0).Type, JsonTestItem::Hint);
    EXPECT_EQ(document.Rewards.at(1).Type, JsonTestItem::Coins);
    EXPECT_EQ(document.Rewards.at(0).Count, 1);
    EXPECT_EQ(UnknownMembers<Document>(json), (std::vector<std::string>{"rewards/0/extra", "strange"}));
    EXPECT_EQ(ReadRecord<Document>("{}").Title, "untitled");
}

TEST(Records, ErrorsNameThePlace)
{
    const std::pair<const char*, const char*> cases[] = {
        {R"({"rewards":[{},{"cnt":"a"}]})", R"(rewards/1/cnt/"a" is not a number)"},
        {R"({"rewards":[{"cnt":1.5}]})", "rewards/0/cnt/1.5 is not a whole number"},
        {R"({"rewards":[{"cnt":3000000000}]})", "rewards/0/cnt/3000000000 is not between -2147483648 and 2147483647"},
        {R"({"rewards":{"cnt":1}})", "rewards/the object is not a list"},
        {R"({"items":{"Hint":{"tp":"hint"}}})",
         R"(items/Hint/tp/"hint" is not a JsonTestItem (None, Coins, Hint, Last, Below))"},
        {R"({"items":{"Fish":{}}})", R"(items/"Fish" is not a JsonTestItem (None, Coins, Hint, Last, Below))"},
        {R"({"items":{"Hint":{},"6":{}}})", "items/the object is not a map without duplicates: 6"},
        {R"({"on":1})", "on/1 is not true or false"},
        {R"({"ticks":null})", "ticks/null is not a number"},
        {"[]", "the list is not an object"},
    };
    for (const auto& [text, message] : cases)
        EXPECT_EQ(ErrorOf(text), message);
}

TEST(Records, PlainForm)
{
    EXPECT_EQ(WritePlain(FlatRecord()), R"({"Name":"","Absent":"","List":[],"Item":5,"Time":0.1})");
    EXPECT_EQ(ReadPlain<FlatRecord>(R"({"name":"x","Time":2})").Name, "");
    EXPECT_EQ(WritePlain(std::vector<int>{1, 2}), R"({"_":[1,2]})");

    const OrderedMap<int, int> map{{3, 7}, {1, 2}};
    EXPECT_EQ(WritePlain(map), R"({"_":[{"k":3,"v":7},{"k":1,"v":2}]})");
    EXPECT_EQ((ReadPlain<OrderedMap<int, int>>(WritePlain(map))), map);
    EXPECT_THROW(WritePlain(Document()), InvalidState);
}

TEST(Records, NumbersReadBackEqual)
{
    for (const float value : {0.1f, 1 / 3.f, 1e20f, -0.f, 16777216.f, std::numeric_limits<float>::denorm_min()})
        EXPECT_EQ(ReadRecord<float>(WriteRecord(value)), value);
    for (const double value : {0.1, 1 / 3.0, 1e300, 4.9e-324, 12345678901234567.0})
        EXPECT_EQ(ReadRecord<double>(WriteRecord(value)), value);
    EXPECT_THROW(WriteRecord(std::numeric_limits<float>::quiet_NaN()), RangeError);
}

TEST(Enums, NamesAndNumbers)
{
    EXPECT_EQ(EnumName(JsonTestItem::Below), "Below");
    EXPECT_EQ(EnumName(JsonTestItem(77)), "77");
    EXPECT_EQ(ParseEnum<JsonTestItem>("Last"), JsonTestItem::Hint);
    EXPECT_THROW(ParseEnum<JsonTestItem>("coins"), FormatError);
    EXPECT_THROW(ToEnum<JsonTestItem>(4), RangeError);
    using enum JsonTestItem;
    EXPECT_EQ(EnumValues<JsonTestItem>(), (std::vector{Below, None, Coins, Hint}));
}
