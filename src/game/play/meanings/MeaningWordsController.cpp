#include "game/play/meanings/MeaningWordsController.h"

#include "base/text/Letters.h"
#include "game/play/meanings/DataFromServerFilesMeaningWordsProvider.h"
#include "kit/config/RemoteValues.h"
#include "kit/texts/LocalizationUtils.h"
#include "services/meanings/LocalMeaningsHost.h"

namespace
{
// The server uses different codes for some languages.
std::string ServerLanguage(const std::string& locale)
{
    return EqualIgnoringCase(locale, "uk") ? "ua" : locale;
}

std::string KeyOf(const RequestWordData& request)
{
    return ToLower(request.Language) + "|" + ToLower(request.Word);
}
}

bool MeaningWordsController::IsAvailable() const
{
    return NeedsConnection() || _local.Serves(_texts.GetLocaleName());
}

bool MeaningWordsController::NeedsConnection() const
{
    return !_config.MeaningWordsServerUrl().empty();
}

Task<ResponseWordData> MeaningWordsController::GetMeaningWordAsync(RequestWordData request, CancelToken token)
{
    const std::string url = NeedsConnection() ? _config.MeaningWordsServerUrl() : LocalMeaningsHost::Address;
    if (url != _currentUrl)
    {
        _currentUrl = url;
        _files.RefreshUrl(url);
        _sessionCache.clear();
    }
    const std::string key = KeyOf(request);
    if (const auto known = _sessionCache.find(key); known != _sessionCache.end())
        co_return known->second;

    request.Language = ServerLanguage(request.Language);
    ResponseWordData response = co_await _service.GetMeaningWordAsync(request, token);
    // Cache only meanings that were found: a missing one may be available next time.
    if (response.Meaning)
        _sessionCache.insert_or_assign(key, response);
    co_return response;
}

bool MeaningWordsController::HasCachedMeaning(const RequestWordData& request) const
{
    return _sessionCache.contains(KeyOf(request));
}
