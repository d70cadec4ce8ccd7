#include "game/play/meanings/MeaningWordsService.h"

#include "base/errors/Errors.h"

namespace
{
// Lets the next look-up begin, however this one ends.
struct Turn
{
    ~Turn() { End.SetResult(); }
    const CompletionSource<> End;
};

void CheckRequest(const RequestWordData& request)
{
    if (request.Language.empty())
        throw ArgumentError("RequestWordData language cannot be null or empty.");
    if (request.Word.empty())
        throw ArgumentError("RequestWordData word cannot be null or empty.");
}
}

Task<ResponseWordData> MeaningWordsService::GetMeaningWordAsync(RequestWordData request, CancelToken token)
{
    const Turn turn;
    const Task<> previous = std::exchange(_lastTurn, turn.End.GetTask());
    co_await previous;
    token.ThrowIfCancelled();
    co_return co_await Ask(std::move(request), token);
}

Task<ResponseWordData> MeaningWordsService::Ask(RequestWordData request, CancelToken token)
{
    ResponseWordData response;
    for (IMeaningWordsProvider* provider : _providers)
    {
        try
        {
            CheckRequest(request);
            response.Meaning = co_await provider->GetMeaningWordAsync(request, token);
            if (response.Meaning && response.Meaning->Descriptions.empty())
            {
                response.Meaning.reset();
                throw FormatError("Not has description for: \"" + request.Word + "\".");
            }
        }
        catch (const TaskCancelled&)
        {
            throw;
        }
        catch (const std::exception& error)
        {
            response.Errors.push_back(error.what());
        }
        if (response.Meaning)
            break;
    }
    co_return response;
}
