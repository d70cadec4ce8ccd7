#include "base/log/Logger.h"
#include "base/errors/Errors.h"

#include <gtest/gtest.h>

TEST(LoggerTest, TemplatesAreTextAndNamesInTurn)
{
    const std::pair<const char*, const char*> cases[] = {
        {"plain", "plain"},
        {"a{b}c", "a|b|c"},
        {"{Message}{NewLine}", "|Message||NewLine|"},
        {"#{Tag}#", "#|Tag|#"},
    };
    for (const auto& [format, expected] : cases)
    {
        std::string text;
        for (const MessagePart& part : ParseMessageFormat(format))
            text += (text.empty() && !part.IsParameter ? "" : "|") + part.Text;
        EXPECT_EQ(text, expected);
    }
    for (const char* broken : {"", "  ", "{a", "{a}}{", "}{", "{a{b}}"})
        EXPECT_THROW(ParseMessageFormat(broken), FormatError) << broken;
}

TEST(LoggerTest, SubtagsFollowTheirParent)
{
    Log log;
    const LoggerPtr early = log.Subtag("Early");
    log.Logger = LoggerBuilder().LogTo({}).CreateLogger();
    EXPECT_FALSE(early->IsEnabled());
    EXPECT_TRUE(log.Subtag("Late")->IsEnabled());
    EXPECT_TRUE(log.Subtag("Validation", log.Tag("AdQuality"))->IsEnabled());
    EXPECT_FALSE(log.Subtag("Inner", early)->IsEnabled());
    EXPECT_THROW(log.Tag("Ads", "no place"), RangeError);

    log.Activity.Tags = {{"Quiet", false}};
    EXPECT_FALSE(log.Subtag("Inner", log.Tag("Quiet"))->IsEnabled());
    EXPECT_EQ(static_cast<const LogTag&>(*log.Tag("Ads", "")).Format(), ParseMessageFormat("#{Tag}#"));
}

TEST(LoggerTest, TakesOnlySoundDestinationsOfThisPlatform)
{
    EXPECT_EQ(LoggerBuilder().Apply({}).Destinations().size(), 1u);
    EXPECT_TRUE(LoggerBuilder().LogTo({.Platform = LoggerPlatform::Ios}).Destinations().empty());
    EXPECT_EQ(LoggerBuilder().LogTo({.Format = ""}).Destinations().at(0).Format.size(), 7u);
    EXPECT_THROW(LoggerBuilder().LogTo({.MessagePartMaxSize = 0}), ArgumentError);
    EXPECT_THROW(LoggerBuilder().LogTo({.MessagePartFormat = ""}), ArgumentError);
}
