#include "services/meanings/LocalMeaningsHost.h"

#include "base/json/Json.h"

#include <gtest/gtest.h>

TEST(LocalMeaningsHostTest, GivesTheCommonestSenseOrNone)
{
    const std::pair<const char*, const char*> beginnings[] = {
        {"boat", "A small vessel for travel on water"},
        {"boats", "Boat: a small vessel"},
        {"was", "Be: "},
        {"ate", "Eat: "},
        {"eyes", "Eye: the organ of sight"},
        {"rated", "Rate: "},
        {"seed", "A small hard fruit"},
        {"aardvark", "Nocturnal"},
        {"zymurgy", "The branch of chemistry"},
        {"his", nullptr},
        {"who", nullptr},
        {"wop", nullptr},
        {"qqq", nullptr},
        {"", nullptr},
        {"../x y", nullptr}};
    const LocalMeaningsHost host;
    for (const auto& [word, beginning] : beginnings)
    {
        const HttpResponse file = host.Answer("en", word);
        ASSERT_EQ(file.Code, beginning ? 200 : 404) << word << file.Body;
        if (beginning)
            EXPECT_TRUE(Json::Parse(file.Body).Find("desc")->Items().front().AsText().starts_with(beginning))
                << file.Body;
    }
    EXPECT_EQ(host.Answer("de", "boot").Code, 404);
}
