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
    // No source, two of one class and two that refuse each other are errors.
    explicit MeaningWordsService(std::vector<IMeaningWordsProvider*> providers) { AddProviders(providers); }

    // Hears every error of a look-up when it happens.
    void SetErrorHandler(Callback<std::string> handler);

    // Only a cancellation is an error.
    Task<ResponseWordData> GetMeaningWordAsync(RequestWordData request, CancelToken token);

private:
    void AddProviders(const std::vector<IMeaningWordsProvider*>& providers);
    void AddError(ResponseWordData& response, const std::string& message) const;
    Task<ResponseWordData> Ask(RequestWordData request, CancelToken token);

    std::vector<IMeaningWordsProvider*> _providers;
    Callback<std::string> _errorHandler;
    Task<> _lastTurn = Task<>::From();
};
