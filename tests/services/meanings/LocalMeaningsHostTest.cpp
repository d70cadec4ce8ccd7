#include "services/meanings/LocalMeaningsHost.h"

#include "base/json/Json.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "engine/resources/ResourceFolder.h"
#include "engine/resources/TextResources.h"

#include <gtest/gtest.h>

namespace
{
class LocalMeaningsHostTest : public testing::Test
{
protected:
    TextResources _texts{ResourceFolder() / "documents.pack"};
    LocalMeaningsHost _host{_texts};
};
}

TEST_F(LocalMeaningsHostTest, GivesTheCommonestSenseOrNone)
{
    const std::pair<const char*, const char*> beginnings[] = {
        {"boat", "A small vessel for travel on water"},
        {"boats", "Boat: a small vessel"},
        {"was", "Be: "},
        {"ate", "Eat: "},
        {"eyes", "Eye: the organ of sight"},
        {"rated", "Rate: "},
        {"trying", "Try: make an effort"},
        {"cooler", "A refrigerator"},
        {"seed", "A small hard fruit"},
        {"rose", "Any of many shrubs of the genus Rosa that bear roses\n\nRise: move upward"},
        {"bees", "Bee: "},
        {"comics", "Comic strip: "},
        {"whaling", "Whale: hunt for whales"},
        {"tunas", "Tuna: any very large marine"},
        {"lied", "Lie: tell an untruth"},
        {"dope", "An ignorant or foolish person"},
        {"behalf", "As the agent of or on someone's part\n"},
        {"aardvark", "Nocturnal"},
        {"zymurgy", "The branch of chemistry"},
        {"his", nullptr},
        {"deers", nullptr},
        {"who", nullptr},
        {"wop", nullptr},
        {"voyeur", nullptr},
        {"qqq", nullptr},
        {"", nullptr},
        {"../x y", nullptr}};
    for (const auto& [word, beginning] : beginnings)
    {
        const HttpResponse file = _host.Answer("en", word);
        ASSERT_EQ(file.Code, beginning ? 200 : 404) << word << file.Body;
        if (beginning)
            EXPECT_TRUE(Json::Parse(file.Body).Find("desc")->Items().front().AsText().starts_with(beginning))
                << file.Body;
    }
    EXPECT_EQ(_host.Answer("de", "boot").Code, 404);
}

TEST_F(LocalMeaningsHostTest, FindsEveryUsualSense)
{
    for (const std::string& line : Split(Trim(_texts.LoadText("Words/meanings")), "\n"))
    {
        const size_t gap = std::min(line.find("  "), line.size());
        const std::string file = ToLower(_host.Answer("en", line.substr(0, gap)).Body);
        for (const std::string& beginning : Split(Trim(line.substr(gap)), " / "))
            if (beginning != "-")
                EXPECT_NE(file.find(ToLower(beginning)), file.npos) << line;
    }
}
