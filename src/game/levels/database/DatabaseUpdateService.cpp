#include "game/levels/database/DatabaseUpdateService.h"

#include "base/dates/DateText.h"
#include "base/log/Dbg.h"
#include "base/log/GameExceptions.h"
#include "base/text/Letters.h"
#include "engine/frame/Wait.h"

namespace
{
constexpr double IdleTimeLimitSec = 60;

std::optional<DateTime> ParseUrlId(const std::string& text)
{
    return ParseIsoText(text, FixedTimeZone({}));
}
}

DatabaseUpdateService::DatabaseUpdateService(
    HttpClient& http, const Files& files, std::string kind, Saved<std::string>& lastUrlId)
    : _http(http),
      _files(files),
      _kind(std::move(kind)),
      _lastUrlId(lastUrlId)
{
}

void DatabaseUpdateService::OnRemoteDataFetched(const OrderedMap<std::string, std::string>& config)
{
    if (!CheckUrlId(_lastUrlId, "LastLevelsDatabaseUrlId") || !CheckUrlId(ActualUrlId(), "actual resource url id"))
        return;
    _pendingPackages.push_back(FindNewPackages(config));
    if (!_isRunning)
        ProccessDownload();
}

bool DatabaseUpdateService::CheckUrlId(const std::string& urlId, const std::string& what) const
{
    const bool isDate = ParseUrlId(urlId).has_value();
    if (!isDate)
        Dbg::LogException(
            KV_AnalyticsHelperException("Error while parse " + ToUpper(_kind) + " " + what + ": " + urlId));
    return isDate;
}

// Stops at the first mistake in the configuration and returns the packages before it.
std::vector<DatabaseUpdateService::PackageLink> DatabaseUpdateService::FindNewPackages(
    const OrderedMap<std::string, std::string>& config) const
{
    std::vector<PackageLink> packages;
    auto last = ParseUrlId(_lastUrlId);
    for (const auto& [urlId, url] : config)
    {
        if (!CheckUrlId(urlId, "levels database update config url id"))
            break;
        const auto date = ParseUrlId(urlId);
        if (last >= date)
            continue;
        if (url.empty())
        {
            Dbg::LogException(KV_AnalyticsHelperException("Url for key: [" + urlId + "] is empty"));
            break;
        }
        packages.push_back({urlId, url});
        last = date;
    }
    return packages;
}

Task<> DatabaseUpdateService::ProccessDownload()
{
    _isRunning = true;
    while (!_pendingPackages.empty())
    {
        const auto packages = std::move(_pendingPackages.front());
        _pendingPackages.pop_front();
        try
        {
            for (const PackageLink& package : packages)
            {
                const std::string last = _lastUrlId;
                co_await Apply(package.Url);
                // A broken document was replaced by the game's original, which has reset the date. The older packages
                // have to be downloaded again.
                if (_lastUrlId.Get() != last)
                    break;
                _lastUrlId = package.UrlId;
            }
        }
        catch (...)
        {
            Dbg::LogException(std::current_exception());
        }
    }
    _isRunning = false;
}

Task<> DatabaseUpdateService::Apply(std::string url)
{
    HttpRequest request{url};
    request.IdleTimeLimit = IdleTimeLimitSec;
    HttpResponse response = co_await _http.Get(std::move(request));
    if (!response.IsSuccess())
        throw std::runtime_error("cannot download levels: " + response.Error + " url: " + url);

    // The worker thread only gets copies, because the game may end before it does.
    const std::filesystem::path levelsFolder = _files.PathOf("Levels4");
    const auto unpack = [levelsFolder, kind = _kind, body = std::move(response.Body)]
    {
        const std::string zip = kind + "/upd.zip";
        const Files levels(levelsFolder);
        levels.CreateFolder(kind);
        levels.Write(zip, body);
        return LevelsPackage::Unpack(levelsFolder, zip);
    };
    LevelsPackage package;
    try
    {
        package = co_await RunOnWorker(unpack);
    }
    catch (const std::exception&)
    {
        Dbg::LogError("Error while unziping file upd.zip");
        throw;
    }
    for (const auto& [name, locale, text, isMetadata] : package.Documents)
    {
        std::string merged = isMetadata ? MergeMetadata(locale, text) : MergeWordsList(locale, text);
        co_await RunOnWorker([levelsFolder, name = name, merged = std::move(merged)]
                             { Files(levelsFolder).Write(name, merged); });
    }
}
