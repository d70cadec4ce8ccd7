#pragma once

#include "game/play/meanings/MeaningWordsService.h"

#include <map>

class DataFromServerFilesMeaningWordsProvider;
class RemoteValues;

// Looks up what words mean, in the player's language. A meaning that was found stays known until the game ends.
class MeaningWordsController : public Object
{
public:
    MeaningWordsController(
        MeaningWordsService& service, DataFromServerFilesMeaningWordsProvider& files, const RemoteValues& config)
        : _service(service),
          _files(files),
          _config(config)
    {
    }

    // Without a server there are no meanings to offer.
    bool IsAvailable() const;
    Task<ResponseWordData> GetMeaningWordAsync(RequestWordData request, CancelToken token);
    bool HasCachedMeaning(const RequestWordData& request) const;

private:
    MeaningWordsService& _service;
    DataFromServerFilesMeaningWordsProvider& _files;
    const RemoteValues& _config;
    std::string _currentUrl;
    std::map<std::string, ResponseWordData> _sessionCache;
};
