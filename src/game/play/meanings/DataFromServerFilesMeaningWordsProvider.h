#pragma once

#include "base/objects/Object.h"
#include "game/play/meanings/IMeaningWordsProvider.h"

#include <map>

class HttpClient;
class LocalMeaningsHost;

// Finds meanings on a file server: one small file for each word.
class DataFromServerFilesMeaningWordsProvider : public Object, public IMeaningWordsProvider
{
public:
    DataFromServerFilesMeaningWordsProvider(HttpClient& web, const LocalMeaningsHost& local) : _web(web), _local(local)
    {
    }

    // The URL must contain the placeholders {lang} and {word}.
    void RefreshUrl(std::string url);

    Task<std::optional<MeaningWordData>> GetMeaningWordAsync(RequestWordData request, CancelToken token) override;

private:
    std::string BuildUrl(const RequestWordData& request) const;

    HttpClient& _web;
    const LocalMeaningsHost& _local;
    std::string _url;
    // The meanings loaded so far, by word. They are kept for one language at a time.
    std::string _language;
    std::map<std::string, MeaningWordData> _cache;
};

// Reads the file of a word; other members than "desc" do not count.
MeaningWordData ParseMeaning(const std::string& word, const std::string& text);
