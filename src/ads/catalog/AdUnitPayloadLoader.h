#pragma once

#include "ads/catalog/AdUnitListResponse.h"
#include "ads/configuration/AdSettings.h"
#include "base/events/Callback.h"
#include "base/tasks/Task.h"

class AdWorld;

// All enabled units of the application, or why they could not be fetched.
struct AdUnitCatalogResult
{
    std::optional<std::vector<AdUnitInfoDTO>> AdUnits;
    std::string Error;

    static AdUnitCatalogResult Success(std::vector<AdUnitInfoDTO> adUnits) { return {.AdUnits = std::move(adUnits)}; }
    static AdUnitCatalogResult Failure(std::string error) { return {.Error = std::move(error)}; }
    bool IsSuccess() const { return Error.empty() && AdUnits; }
};

namespace AdUnitCatalogUrlBuilder
{
constexpr int MaxPageLimit = 1000;

// A blank platform or package name is left out; a blank host is an error.
std::string Build(
    std::string_view host, int limit, int64_t offset, std::string_view platform, std::string_view packageName);
// Returns "ios" and "android" unchanged, and an empty text for everything else.
std::string ResolvePlatform(const std::string& platform);
}

// Fetches the catalogue of ad units, page by page. Without a host or a key no request leaves the game.
class AdUnitPayloadLoader : public Object
{
public:
    static constexpr int MaxPages = 50;
    static constexpr double DefaultTimeoutSeconds = 15;

    explicit AdUnitPayloadLoader(AdWorld& world) : _world(world) {}

    void Initialize(const AdSettings& settings);
    const std::string& CatalogUrl() const { return _validateConfiguration.AdUnitListHost; }
    double RequestTimeoutSeconds() const;
    // If the configuration enables retries, this repeats until it succeeds or the token is cancelled, and calls
    // onAttemptFailed before each retry.
    Task<AdUnitCatalogResult> Load(CancelToken token, Callback<AdUnitCatalogResult> onAttemptFailed);

private:
    Task<AdUnitCatalogResult> LoadAllPages(CancelToken token);
    Task<std::string> FetchPage(std::string url, CancelToken token);

    AdWorld& _world;
    std::string _apiKey;
    ValidateConfiguration _validateConfiguration;
};
