#pragma once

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
};
