#include "game/profile/filter/LfFilter.h"

#include "base/json/Records.h"
#include "base/text/Letters.h"

namespace
{
struct LfInputData
{
    struct Query
    {
        std::string SourceToken;
        OrderedMap<std::string, std::vector<std::string>> Dictionaries;
        std::string Text;

        void Fields(Archive& a)
        {
            a("source_token", SourceToken);
            a("dictionaries", Dictionaries);
            a("text", Text);
        }
    };

    LfFilterSettings Settings;
    Query QueryDetails;

    void Fields(Archive& a)
    {
        a("main_token", Settings.MainToken);
        a("api_version", Settings.ApiVersion);
        a("query_details", QueryDetails);
        a("deep_check", Settings.DeepCheck);
        a("translit_check", Settings.TranslitCheck);
        a("stylized_check", Settings.StylizedCheck);
    }
};
}

Task<BadWordFilterResult> LfFilter::Find(std::string text, CancelToken token)
{
    std::u32string rest = ToLetters(text);
    while (!token.IsCancelled())
    {
        const std::string piece = GetFirstUtf16Units(FromLetters(rest), MaxSymbols);
        rest.erase(0, CountCharacters(piece));
        const BadWordFilterResult result = co_await SendWebRequestAsync(piece, token);
        if (result.IsBad() || rest.empty())
            co_return result;
    }
    co_return BadWordFilterResult();
}

HttpRequest LfFilter::SetupEngineWebRequest(const std::string& text) const
{
    LfInputData body{_settings, {_settings.SourceToken, {}, text}};
    body.QueryDetails.Dictionaries.Add("rus", _settings.RussianDictionaries);
    body.QueryDetails.Dictionaries.Add("eng", _settings.EnglishDictionaries);
    return {
        .Url = _settings.Host + "/api/text/check",
        .Headers = {{"Content-Type", "application/json"}},
        .TimeLimit = double(_settings.TimeOut),
        .Body = WriteRecord(body),
        .Method = HttpMethod::Get,
    };
}

std::optional<BadWordFilterResult> LfFilter::ParseFromJson(const std::string& json) const
{
    const Json answer = Json::Parse(json);
    if (answer.IsNull())
        return std::nullopt;
    BadWordFilterResult result;
    const Json* level = &answer;
    for (const char* name : {"result", "final", "check", "check_result"})
    {
        level = level->Find(name);
        if (!level || level->IsNull())
            return result;
    }
    for (const Json& find : level->Items())
        result.Words.push_back(find.At("suspected_word").AsText());
    return result;
}
