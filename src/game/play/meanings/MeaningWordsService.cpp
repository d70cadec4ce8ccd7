#include "game/play/meanings/MeaningWordsService.h"

#include "base/errors/Errors.h"
#include "base/log/GameExceptions.h"

#include <typeinfo>

namespace
{
// Lets the next look-up begin, however this one ends.
struct ScopedLookUp
{
    ~ScopedLookUp() { End.SetResult(); }
    const CompletionSource<> End;
};

// What is wrong with the request; empty if nothing is.
std::string FaultOf(const RequestWordData& request)
{
    if (request.Language.empty())
        return "RequestWordData language cannot be null or empty.";
    return request.Word.empty() ? "RequestWordData word cannot be null or empty." : "";
}
}

void MeaningWordsService::AddProviders(const std::vector<IMeaningWordsProvider*>& providers)
{
    if (providers.empty())
        throw ArgumentError("GroupProviders: Not has any providers");
    for (IMeaningWordsProvider* provider : providers)
    {
        for (const IMeaningWordsProvider* earlier : _providers)
        {
            if (typeid(*earlier) == typeid(*provider))
                throw ArgumentError(
                    "GroupProviders: This provider (" + ClassName(typeid(*provider)) + ") is already registered.");
            if (!earlier->ValidateProvider(*provider))
                throw ArgumentError(
                    "GroupProviders: This provider conflicts with other provider (duplicate root path).");
        }
        _providers.push_back(provider);
    }
}

void MeaningWordsService::SetErrorHandler(Callback<std::string> handler)
{
    _errorHandler = std::move(handler);
    for (IMeaningWordsProvider* provider : _providers)
        provider->SetErrorHandler(_errorHandler);
}

void MeaningWordsService::AddError(ResponseWordData& response, const std::string& message) const
{
    _errorHandler(message);
    response.Errors.push_back(message);
}

Task<ResponseWordData> MeaningWordsService::GetMeaningWordAsync(RequestWordData request, CancelToken token)
{
    const ScopedLookUp lookUp;
    const Task<> previous = std::exchange(_lastLookUp, lookUp.End.GetTask());
    co_await previous;
    token.ThrowIfCancelled();
    co_return co_await AskProviders(std::move(request), token);
}

Task<ResponseWordData> MeaningWordsService::AskProviders(RequestWordData request, CancelToken token)
{
    ResponseWordData response;
    if (const std::string fault = FaultOf(request); !fault.empty())
    {
        AddError(response, fault);
        co_return response;
    }
    for (IMeaningWordsProvider* provider : _providers)
    {
        try
        {
            token.ThrowIfCancelled();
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
            AddError(response, error.what());
        }
        if (response.Meaning)
            break;
    }
    co_return response;
}
