#include "game/profile/filter/ApiLayerFilter.h"

#include "base/text/Uri.h"

HttpRequest ApiLayerFilter::SetupEngineWebRequest(const std::string& text) const
{
    return {
        .Url = _settings.Host + "/bad_words?censor_character=*",
        .Headers = {{"apikey", _settings.APIKey}},
        .TimeLimit = double(_settings.RequestTimeOutSecond),
        .Body = EscapeUri("text/plain") + "=" + EscapeUri(text),
        .Method = HttpMethod::Post,
    };
}

std::optional<BadWordFilterResult> ApiLayerFilter::ParseFromJson(const std::string& json) const
{
    const Json answer = Json::Parse(json);
    if (answer.IsNull())
        return std::nullopt;
    BadWordFilterResult result;
    const Json* total = answer.Find("bad_words_total");
    for (int i = 0; total && i < total->AsInt(); ++i)
        result.Words.push_back(answer.At("bad_words_list").Items().at(size_t(i)).At("word").AsText());
    return result;
}
