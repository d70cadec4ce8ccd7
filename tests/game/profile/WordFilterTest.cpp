#include "game/profile/filter/ApiLayerFilter.h"
#include "game/profile/filter/BadWordFiltersBuilder.h"
#include "game/profile/filter/LfFilter.h"
#include "game/profile/filter/LocaleFilter.h"
#include "kit/dialogs/DialogsFixture.h"
#include "services/web/ScriptedHttpClient.h"

namespace
{
using Finds = std::vector<std::string>;

Finds FindIn(const std::string& text, const BadWordLanguageGroupData& group, bool wantsAll = false)
{
    LocaleFilterProvider provider;
    provider.Initialize({group});
    const auto filter = provider.Get();
    if (wantsAll)
        provider.SetResultType(BadWordFilterResultType::AllOccurrence);
    return filter->Find(text, {}).Result().Words;
}

// Both outside services, asked one after the other.
class RemoteFiltersTest : public DialogsFixture
{
protected:
    RemoteFiltersTest()
    {
        const auto textCheck = std::make_shared<LfFilterProvider>(Web);
        textCheck->Settings = {"https://check", "main", "source", 5, {"heavy"}, {}};
        const auto api = std::make_shared<ApiLayerProvider>(Web);
        api->Settings = {"https://api", "key"};
        const auto keyless = std::make_shared<ApiLayerProvider>(Web);
        textCheck->IsUse = api->IsUse = keyless->IsUse = true;
        Builder.FilterProviders = {textCheck, keyless, api, std::make_shared<LfFilterProvider>(Web)};
        Filters.SetLogFunc([this](const std::string& line) { Lines.push_back(line); });
        Filters.SetErrorHandler([this](const std::exception&) { ++Errors; });
        Web.Handle(
            "https://",
            [this](const HttpRequest& request)
            {
                Requests.push_back(request);
                return request.Url.starts_with("https://check") ? CheckAnswer : ApiAnswer;
            });
    }

    Finds Ask(const std::string& text, const CancelToken& token = {})
    {
        Requests.clear();
        const auto answer = Filters.Find(text, token);
        Player.Run(0.5);
        return answer.Result().Words;
    }

    ScriptedHttpClient Web;
    BadWordFiltersBuilder Builder;
    BadWordFilterController Filters{Builder};
    HttpResponse CheckAnswer = ScriptedHttpClient::Ok("{}");
    HttpResponse ApiAnswer = ScriptedHttpClient::Ok("{}");
    std::vector<HttpRequest> Requests;
    std::vector<std::string> Lines;
    int Errors = 0;
};
}

TEST(WordFilterTest, SeesThroughDisguises)
{
    const BadWordLanguageGroupData letters{{{"hello"}, {"shellout"}}};
    const std::pair<const char*, Finds> cases[] = {
        {" _- ", {}},
        {"H e_l-L o", {"hello"}},
        {"heeeelllo", {"heeelllo"}},
        {"helo", {}},
        {"he11o", {}},
        {"hel.lo", {"hello"}},
        {"shellout", {}},
        {"shellout hello", {"hello"}},
        {"hello hello", {"hello"}},
        {"hello shellout helloo", {"helloo", "hello"}},
    };
    for (const auto& [text, finds] : cases)
        EXPECT_EQ(FindIn(text, letters), finds) << text;
    EXPECT_EQ(FindIn("hello hello", letters, true).size(), 2u);
}

TEST(WordFilterTest, ReadsSymbolsInEveryWay)
{
    BadWordLanguageGroupData group{{{"hola", "h0la"}, {}}};
    for (const char* letter : {"h", "o", "l", "a"})
        group.Symbols.Add(letter, {letter});
    group.Symbols.Add("0", {"o"});
    group.Symbols.Add("/\\", {"a"});
    EXPECT_EQ(FindIn("h0xl/\\", group, true), Finds{"hola"});
    group.SymbolsSet = {"0"};
    EXPECT_EQ(FindIn("h0la", group, true), (Finds{"hola", "h0la"}));
}

TEST_F(RemoteFiltersTest, SpeakAsTheServicesExpect)
{
    ApiAnswer.Body = R"({"bad_words_total":1,"bad_words_list":[{"word":"a"},{"word":"b"}]})";
    EXPECT_EQ(Ask("a&b"), Finds{"a"});
    ASSERT_EQ(Requests.size(), 2u);
    EXPECT_EQ(Requests[0].Url, "https://check/api/text/check");
    EXPECT_EQ(
        Requests[0].Body,
        R"({"main_token":"main","api_version":"v1","query_details":{"source_token":"source","dictionaries":)"
        R"({"rus":["heavy"],"eng":[]},"text":"a&b"},"deep_check":"no","translit_check":"no","stylized_check":"no"})");
    EXPECT_EQ(Requests[1].Method, HttpMethod::Post);
    EXPECT_EQ(Requests[1].Body, "text%2Fplain=a%26b");
    EXPECT_EQ(Lines, Finds{"BadWordFiltersBuilder : Filter Builder is not valid"});

    Ask(std::string(2500, 'x'));
    EXPECT_EQ(Requests.size(), 4u) << "three pieces, then the other service";
    CheckAnswer.Body = R"({"result":{"final":{"check":{"check_result":[{"suspected_word":"x"}]}}}})";
    EXPECT_EQ(Ask(std::string(2500, 'x')), Finds{"x"});
    EXPECT_EQ(Requests.size(), 1u);
}

TEST_F(RemoteFiltersTest, WhatGoesWrongCountsAsHarmless)
{
    for (const HttpResponse& answer :
         {ScriptedHttpClient::Status(500), ScriptedHttpClient::Ok(""), ScriptedHttpClient::Ok("null"),
          ScriptedHttpClient::Ok("<html>"), ScriptedHttpClient::Ok(R"({"bad_words_total":2,"bad_words_list":[]})")})
    {
        CheckAnswer = ApiAnswer = answer;
        EXPECT_EQ(Ask("text"), Finds{}) << answer.Body;
    }
    EXPECT_EQ(Errors, 3);

    CancelSource source;
    const auto answer = Filters.Find("text", source.Token());
    source.Cancel();
    EXPECT_FALSE(answer.Result().IsBad());
}
