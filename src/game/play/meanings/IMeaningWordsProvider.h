#pragma once

#include "base/events/Callback.h"
#include "base/tasks/Task.h"

#include <optional>
#include <string>
#include <vector>

struct RequestWordData
{
    std::string Language;
    std::string Word;
};

struct MeaningWordData
{
    std::string Word;
    std::vector<std::string> Descriptions;
};

class IMeaningWordsProvider
{
public:
    virtual ~IMeaningWordsProvider() = default;
    // Returns nothing if the source does not know the word, and throws if it cannot tell.
    virtual Task<std::optional<MeaningWordData>> GetMeaningWordAsync(RequestWordData request, CancelToken token) = 0;
    // False if the other source cannot be used together with this one.
    virtual bool ValidateProvider(const IMeaningWordsProvider& /*other*/) const { return true; }
    // For sources that report errors themselves.
    virtual void SetErrorHandler(const Callback<std::string>& /*handler*/) {}
};
