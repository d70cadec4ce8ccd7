#include "ads/catalog/AdUnitPayloadLoader.h"

#include "ads/kernel/AdWorld.h"
#include "ads/kernel/Timeouts.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "base/text/Uri.h"
#include "services/web/HttpClient.h"

#include <algorithm>
#include <cmath>

namespace
{
std::string DescribeFailedPage(const HttpResponse& response)
{
    constexpr size_t MaxBodyLength = 500;
    const char* kind = response.Result == HttpResult::ConnectionError ? "ConnectionError"
                       : response.Result == HttpResult::ProtocolError ? "ProtocolError"
                                                                      : "DataError";
    std::string text = response.Error + "; result=" + kind + "; responseCode=" + std::to_string(response.Code);
    if (!Trim(response.Body).empty())
        text += "; bodyLength=" + std::to_string(CountCharacters(response.Body)) +
                "; body=" + GetFirstCharacters(response.Body, MaxBodyLength);
    return text;
}
}

std::string AdUnitCatalogUrlBuilder::Build(
    std::string_view host, int limit, int64_t offset, std::string_view platform, std::string_view packageName)
{
    std::string url(Trim(host));
    if (url.empty())
        throw ArgumentError("Host is required");
    url += url.find('?') == url.npos ? '?' : '&';
    url += "limit=" + std::to_string(std::clamp(limit, 1, MaxPageLimit));
    url += "&offset=" + std::to_string(std::max<int64_t>(offset, 0)) + "&disabled=false";
    if (!Trim(platform).empty())
        url += "&platform=" + EscapeUri(platform);
    if (!Trim(packageName).empty())
        url += "&package_name=" + EscapeUri(packageName);
    return url;
}

std::string AdUnitCatalogUrlBuilder::ResolvePlatform(const std::string& platform)
{
    return platform == "ios" || platform == "android" ? platform : "";
}

void AdUnitPayloadLoader::Initialize(const AdSettings& settings)
{
    _apiKey = settings.ApiKey;
    if (settings.ActualConfig && settings.ActualConfig->Validate)
        _validateConfiguration = *settings.ActualConfig->Validate;
    else if (settings.DefaultConfig && settings.DefaultConfig->Validate)
        _validateConfiguration = *settings.DefaultConfig->Validate;
    else
        _validateConfiguration = {};
}

double AdUnitPayloadLoader::RequestTimeoutSeconds() const
{
    const double seconds =
        _validateConfiguration.RequestTimeout > 0 ? _validateConfiguration.RequestTimeout : DefaultTimeoutSeconds;
    return std::min(std::ceil(seconds), double(INT32_MAX));
}

Task<AdUnitCatalogResult> AdUnitPayloadLoader::Load(CancelToken token, Callback<AdUnitCatalogResult> onAttemptFailed)
{
    if (Trim(CatalogUrl()).empty())
        co_return AdUnitCatalogResult::Failure("AdUnit catalog url is null or empty");
    if (Trim(_apiKey).empty())
        co_return AdUnitCatalogResult::Failure("AdUnit catalog api key is null or empty");

    const RetryConfiguration retry = _validateConfiguration.RetryConfiguration.value_or(RetryConfiguration());
    const bool isRetried = retry.IsEnabled && retry.RetryTimeouts && !retry.RetryTimeouts->empty();
    for (int attempt = 0;; ++attempt)
    {
        const AdUnitCatalogResult result = co_await LoadAllPages(token);
        if (result.IsSuccess() || !isRetried)
            co_return result;
        onAttemptFailed(result);
        co_await TimeoutCommandVoid(_world, EntryForAttempt(*retry.RetryTimeouts, attempt)).Execute(token);
    }
}

Task<AdUnitCatalogResult> AdUnitPayloadLoader::LoadAllPages(CancelToken token)
{
    std::vector<AdUnitInfoDTO> items;
    int64_t offset = 0;
    for (int pages = 0; pages < MaxPages; ++pages)
    {
        token.ThrowIfCancelled();
        const std::string url = AdUnitCatalogUrlBuilder::Build(
            CatalogUrl(), AdUnitCatalogUrlBuilder::MaxPageLimit, offset,
            AdUnitCatalogUrlBuilder::ResolvePlatform(_world.Platform), _world.ApplicationIdentifier);
        std::string json;
        try
        {
            json = co_await FetchPage(url, token);
        }
        catch (const TaskCancelled&)
        {
            throw;
        }
        catch (const std::exception& error)
        {
            co_return AdUnitCatalogResult::Failure(std::string("Failed to load AdUnit catalog: ") + error.what());
        }

        std::string error;
        const std::optional<AdUnitListResponseDTO> page = AdUnitListResponseParser::TryParse(json, error);
        if (!page)
            co_return AdUnitCatalogResult::Failure(error);
        for (const AdUnitInfoDTO& item : AdUnitListResponseParser::EnabledItems(*page))
            items.push_back(item);
        if (page->Items->empty() || !page->HasMore())
            co_return AdUnitCatalogResult::Success(items);
        offset = int64_t(page->Pagination->Offset) + int64_t(page->Items->size());
    }
    co_return AdUnitCatalogResult::Failure("AdUnit catalog pagination exceeded max pages");
}

Task<std::string> AdUnitPayloadLoader::FetchPage(std::string url, CancelToken token)
{
    HttpRequest request;
    request.Url = std::move(url);
    request.Headers = {{"Accept", "application/json"}, {"X-API-Key", _apiKey}};
    request.TimeLimit = request.IdleTimeLimit = RequestTimeoutSeconds();
    const HttpResponse response = co_await _world.Web.Get(request, token);
    if (!response.IsSuccess())
        throw InvalidState(DescribeFailedPage(response));
    co_return response.Body;
}
