#pragma once

#include "base/tasks/CompletionSource.h"
#include "game/play/meanings/IMeaningWordsProvider.h"

// What came of a look-up: perhaps a meaning, and what went wrong on the way.
struct ResponseWordData
{
    std::optional<MeaningWordData> Meaning;
    std::vector<std::string> Errors;
};

// Asks one source of meanings after the other until one knows the word. Look-ups take their turns: the next one begins
// when the one before has ended or was called off.
class MeaningWordsService : public Object
{
public:
    explicit MeaningWordsService(std::vector<IMeaningWordsProvider*> providers) : _providers(std::move(providers)) {}

    // Only a cancellation is an error.
    Task<ResponseWordData> GetMeaningWordAsync(RequestWordData request, CancelToken token);

private:
    Task<ResponseWordData> Ask(RequestWordData request, CancelToken token);

    const std::vector<IMeaningWordsProvider*> _providers;
    Task<> _lastTurn = Task<>::From();
};
