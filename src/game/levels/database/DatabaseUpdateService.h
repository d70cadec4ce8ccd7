#pragma once

#include "engine/resources/Files.h"
#include "game/levels/database/LevelsPackage.h"
#include "kit/player/Saved.h"
#include "services/web/HttpClient.h"

#include <deque>

// Brings levels and words that are newer than the game. Packages are downloaded one after the other; the player's data
// remember the date of the last one, so that one that fails comes again with the next configuration.
class DatabaseUpdateService : public Object
{
public:
    // Takes the address of each package by its date, the oldest first.
    void OnRemoteDataFetched(const OrderedMap<std::string, std::string>& config);

protected:
    // The kind is the name of the folder, as in "Common".
    DatabaseUpdateService(HttpClient& http, const Files& files, std::string kind, Saved<std::string>& lastUrlId);

    // The date of the levels that came with the game.
    virtual std::string ActualUrlId() const = 0;
    // Adds what a document of a package holds to the levels of a language. The answer is the whole document then.
    virtual std::string MergeMetadata(const std::string& locale, const std::string& text) = 0;
    virtual std::string MergeWordsList(const std::string& locale, const std::string& text) = 0;

private:
    struct Offer
    {
        std::string UrlId;
        std::string Url;
    };

    // False and an entry in the log when the text is no date.
    bool CheckUrlId(const std::string& urlId, const std::string& what) const;
    std::vector<Offer> FindNewPackages(const OrderedMap<std::string, std::string>& config) const;
    Task<> ProccessDownload();
    // Ends with an error when something is wrong with the package.
    Task<> Apply(std::string url);

    HttpClient& _http;
    const Files& _files;
    const std::string _kind;
    Saved<std::string>& _lastUrlId;
    // What each configuration has brought.
    std::deque<std::vector<Offer>> _offers;
    bool _isRunning = false;
};
