#pragma once

#include "game/play/meanings/MeaningWordsService.h"

#include <map>

class DataFromServerFilesMeaningWordsProvider;
class LocalizationUtils;
class LocalMeaningsHost;
class RemoteValues;

// Looks up what words mean, in the player's language. A meaning that was found stays known until the game ends.
class MeaningWordsController : public Object
{
public:
    MeaningWordsController(
        MeaningWordsService& service, DataFromServerFilesMeaningWordsProvider& files, const RemoteValues& config,
        const LocalMeaningsHost& local, const LocalizationUtils& texts)
        : _service(service),
          _files(files),
          _config(config),
          _local(local),
          _texts(texts)
    {
    }

    // Without a server there are only the meanings that this machine has.
    bool IsAvailable() const;
    bool NeedsConnection() const;
    Task<ResponseWordData> GetMeaningWordAsync(RequestWordData request, CancelToken token);
    bool HasCachedMeaning(const RequestWordData& request) const;
    void SetErrorHandler(Callback<std::string> handler) { _service.SetErrorHandler(std::move(handler)); }

private:
    MeaningWordsService& _service;
    DataFromServerFilesMeaningWordsProvider& _files;
    const RemoteValues& _config;
    const LocalMeaningsHost& _local;
    const LocalizationUtils& _texts;
    std::string _currentUrl;
    std::map<std::string, ResponseWordData> _sessionCache;
};
