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

// A source of word meanings.
class IMeaningWordsProvider
{
public:
    virtual ~IMeaningWordsProvider() = default;
    // Nothing when the source does not know the word; an error when it cannot tell.
    virtual Task<std::optional<MeaningWordData>> GetMeaningWordAsync(RequestWordData request, CancelToken token) = 0;
    // False for another source that cannot stand beside this one.
    virtual bool ValidateProvider(const IMeaningWordsProvider& /*other*/) const { return true; }
    // For a source that has errors of its own to tell.
    virtual void SetErrorHandler(const Callback<std::string>& /*handler*/) {}
};
