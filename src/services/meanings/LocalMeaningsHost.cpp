#include "services/meanings/LocalMeaningsHost.h"

#include "base/json/Json.h"
#include "base/text/Split.h"
#include "engine/resources/TextResources.h"
#include "services/meanings/EnglishDictionary.h"

bool LocalMeaningsHost::Serves(std::string_view language) const
{
    return language == "en" && EnglishDictionary::IsInstalled();
}

HttpResponse LocalMeaningsHost::Answer(std::string_view language, const std::string& word) const
{
    std::vector<std::string> senses;
    if (Serves(language))
        senses = EnglishDictionary::CommonestSenses(word, _texts.LoadText("Words/meanings"));
    if (senses.empty())
        return {.Result = HttpResult::ProtocolError, .Code = 404, .Error = "HTTP/1.1 404 Not Found"};
    // The game shows only the first description of a file.
    Json descriptions = Json::Array();
    descriptions.Add(Join(senses, "\n\n"));
    Json file = Json::Object();
    file.Set("desc", std::move(descriptions));
    return {.Code = 200, .Body = file.Write()};
}
