#pragma once

#include "base/tasks/CompletionSource.h"
#include "game/play/meanings/IMeaningWordsProvider.h"

// The result of a look-up: the meaning, if there is one, and all errors on the way.
struct ResponseWordData
{
    std::optional<MeaningWordData> Meaning;
    std::vector<std::string> Errors;
};

// Asks one source of meanings after the other until one knows the word. Look-ups take their turns: the next one begins
// when the one before has ended or was cancelled.
class MeaningWordsService : public Object
{
public:
    // Throws without a source, for two of the same class and for two that cannot be used together.
    explicit MeaningWordsService(std::vector<IMeaningWordsProvider*> providers) { AddProviders(providers); }

    // The handler is called with each error of a look-up as soon as it happens.
    void SetErrorHandler(Callback<std::string> handler);

    // Throws only when cancelled. All other errors are in the response.
    Task<ResponseWordData> GetMeaningWordAsync(RequestWordData request, CancelToken token);

private:
    void AddProviders(const std::vector<IMeaningWordsProvider*>& providers);
    void AddError(ResponseWordData& response, const std::string& message) const;
    Task<ResponseWordData> AskProviders(RequestWordData request, CancelToken token);

    std::vector<IMeaningWordsProvider*> _providers;
    Callback<std::string> _errorHandler;
    Task<> _lastLookUp = Task<>::From();
};
