#include "game/play/meanings/DataFromServerFilesMeaningWordsProvider.h"

#include "base/errors/Errors.h"
#include "base/json/Json.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "base/text/Uri.h"
#include "services/meanings/LocalMeaningsHost.h"

#include <algorithm>

namespace
{
constexpr double TimeLimit = 10;

std::vector<std::string> ReadDescriptions(const std::string& text)
{
    if (Trim(text).empty())
        throw FormatError("Response file text is empty.");
    const Json file = Json::Parse(text);
    if (file.Members().empty())
        throw FormatError("Json file is empty.");
    const Json* list = file.Find("desc");
    if (!list)
        throw FormatError("Json file has no \"desc\" element.");
    std::vector<std::string> descriptions;
    for (const Json& description : list->Items())
        descriptions.push_back(description.AsText());
    const auto isBlank = [](const std::string& description) { return Trim(description).empty(); };
    if (!descriptions.empty() && std::all_of(descriptions.begin(), descriptions.end(), isBlank))
        throw FormatError("Json file has \"desc\" with only empty strings.");
    return descriptions;
}
}

MeaningWordData ParseMeaning(const std::string& word, const std::string& text)
{
    try
    {
        return {word, ReadDescriptions(text)};
    }
    catch (const std::exception& error)
    {
        throw FormatError("MeaningWordsData deserialize is failure.\n" + std::string(error.what()));
    }
}

void DataFromServerFilesMeaningWordsProvider::RefreshUrl(std::string url)
{
    _url = std::move(url);
    _cache.clear();
}

Task<std::optional<MeaningWordData>> DataFromServerFilesMeaningWordsProvider::GetMeaningWordAsync(
    RequestWordData request, CancelToken token)
{
    const std::string address = BuildUrl(request);
    const std::string word = ToLower(request.Word);
    if (const std::string language = ToLower(request.Language); language != _language)
    {
        _language = language;
        _cache.clear();
    }
    if (const auto known = _cache.find(word); known != _cache.end())
        co_return known->second;

    HttpResponse file;
    if (_url == LocalMeaningsHost::Address)
        file = _local.Answer(_language, word);
    else
        file = co_await _web.Get({.Url = address, .TimeLimit = TimeLimit}, token);
    if (!file.IsSuccess())
        throw InvalidState("Loading failure: " + file.Error);
    MeaningWordData meaning = ParseMeaning(request.Word, file.Body);
    _cache.insert_or_assign(word, meaning);
    co_return meaning;
}

std::string DataFromServerFilesMeaningWordsProvider::BuildUrl(const RequestWordData& request) const
{
    if (_url.empty())
        throw InvalidState("Url cannot be null or empty.");
    for (const std::string_view place : {"{lang}", "{word}"})
        if (_url.find(place) == std::string::npos)
            throw InvalidState("Url " + _url + " not has \"" + std::string(place) + "\".");
    return Replace(
        Replace(_url, "{lang}", EscapeUri(ToLower(request.Language))), "{word}", EscapeUri(ToLower(request.Word)));
}
