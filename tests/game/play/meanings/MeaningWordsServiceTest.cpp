#include "game/play/meanings/MeaningWordsService.h"

#include "base/errors/Errors.h"
#include "engine/resources/TextResources.h"
#include "FrameFixture.h"
#include "game/play/meanings/DataFromServerFilesMeaningWordsProvider.h"
#include "services/meanings/LocalMeaningsHost.h"
#include "services/web/ScriptedHttpClient.h"

namespace
{
class MeaningWordsServiceTest : public FrameFixture
{
protected:
    MeaningWordsServiceTest() { _files.RefreshUrl("https://words/{lang}/{word}.json"); }

    void Serve(const std::string& text)
    {
        _web.Handle("https://words/", [text](const HttpRequest&) { return ScriptedHttpClient::Ok(text); });
    }
    ResponseWordData Find(const std::string& word)
    {
        const auto task = _service.GetMeaningWordAsync({"en", word}, {});
        for (int i = 0; i < 5; ++i)
            Step();
        return task.Result();
    }

    ScriptedHttpClient _web;
    TextResources _texts;
    LocalMeaningsHost _local{_texts};
    DataFromServerFilesMeaningWordsProvider _files{_web, _local};
    MeaningWordsService _service{{&_files}};
};
}

TEST_F(MeaningWordsServiceTest, TellsWhyThereIsNoMeaning)
{
    const std::string broken = "MeaningWordsData deserialize is failure.\n";
    const std::pair<const char*, std::string> files[] = {
        {"", broken + "Response file text is empty."},
        {"{}", broken + "Json file is empty."},
        {R"({"text":"a boat"})", broken + "Json file has no \"desc\" element."},
        {R"({"desc":[""," "]})", broken + "Json file has \"desc\" with only empty strings."},
        {R"({"desc":[]})", "Not has description for: \"boat\"."}};
    for (const auto& [text, error] : files)
    {
        Serve(text);
        const ResponseWordData response = Find("boat");
        EXPECT_FALSE(response.Meaning);
        EXPECT_EQ(response.Errors, std::vector{error});
    }

    _web.Handle("https://words/", [](const HttpRequest&) { return ScriptedHttpClient::Status(404); });
    EXPECT_NE(Find("ship").Errors.at(0).find("404"), std::string::npos);
    _files.RefreshUrl("https://words/{lang}");
    EXPECT_EQ(Find("ship").Errors, std::vector<std::string>{"Url https://words/{lang} not has \"{word}\"."});
}

TEST_F(MeaningWordsServiceTest, RequestsEachWordOnceWithAnEscapedUrl)
{
    Serve(R"({"desc":["Ein Stück Land.",""]})");
    for (const char* word : {"Küste", "küste"})
    {
        const ResponseWordData response = Find(word);
        ASSERT_TRUE(response.Meaning);
        EXPECT_EQ(response.Meaning->Descriptions, (std::vector<std::string>{"Ein Stück Land.", ""}));
    }
    EXPECT_EQ(_web.RequestedUrls(), std::vector<std::string>{"https://words/en/k%C3%BCste.json"});
}

TEST_F(MeaningWordsServiceTest, LookUpsTakeTurns)
{
    Serve(R"({"desc":["A thing that swims."]})");
    _web.SetDelay(100);
    CancelSource closed;
    const auto first = _service.GetMeaningWordAsync({"en", "boat"}, closed.Token());
    const auto second = _service.GetMeaningWordAsync({"en", "ship"}, {});
    Step();
    EXPECT_EQ(_web.RequestedUrls().size(), 1u);
    _web.SetDelay(0);
    closed.Cancel();
    EXPECT_EQ(first.Status(), TaskStatus::Cancelled);
    EXPECT_EQ(_web.RequestedUrls().size(), 2u);
    Step();
    Step();
    EXPECT_TRUE(second.Result().Meaning);
}

TEST_F(MeaningWordsServiceTest, RefusesWrongSourcesAndTellsErrorsAsTheyCome)
{
    EXPECT_THROW(MeaningWordsService(std::vector<IMeaningWordsProvider*>()), ArgumentError);
    EXPECT_THROW(MeaningWordsService({&_files, &_files}), ArgumentError);

    std::vector<std::string> heard;
    _service.SetErrorHandler(Callback<std::string>([&](const std::string& error) { heard.push_back(error); }));
    EXPECT_EQ(Find("").Errors, std::vector<std::string>{"RequestWordData word cannot be null or empty."});
    EXPECT_EQ(heard.size(), 1u);
}
