#pragma once

#include "engine/resources/Files.h"
#include "game/levels/database/LevelsPackage.h"
#include "kit/player/Saved.h"
#include "services/web/HttpClient.h"

#include <deque>

// Downloads levels and words that are newer than the game. Packages are applied one after the other, and the date of
// the last one is saved, so a package that fails is tried again with the next configuration.
class DatabaseUpdateService : public Object
{
public:
    // The configuration contains the URL of each package by its date, oldest first.
    void OnRemoteDataFetched(const OrderedMap<std::string, std::string>& config);

protected:
    // The kind is the name of the folder, as in "Common".
    DatabaseUpdateService(HttpClient& http, const Files& files, std::string kind, Saved<std::string>& lastUrlId);

    // The date of the levels that came with the game.
    virtual std::string ActualUrlId() const = 0;
    // Both merge a document from a package into the levels of a language, and return the complete document.
    virtual std::string MergeMetadata(const std::string& locale, const std::string& text) = 0;
    virtual std::string MergeWordsList(const std::string& locale, const std::string& text) = 0;

private:
    struct PackageLink
    {
        std::string UrlId;
        std::string Url;
    };

    // Returns false and logs an error if the text is not a date.
    bool CheckUrlId(const std::string& urlId, const std::string& what) const;
    std::vector<PackageLink> FindNewPackages(const OrderedMap<std::string, std::string>& config) const;
    Task<> ProccessDownload();
    // Ends with an error when something is wrong with the package.
    Task<> Apply(std::string url);

    HttpClient& _http;
    const Files& _files;
    const std::string _kind;
    Saved<std::string>& _lastUrlId;
    // The new packages of each configuration that still has to be processed.
    std::deque<std::vector<PackageLink>> _pendingPackages;
    bool _isRunning = false;
};
