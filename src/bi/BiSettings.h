#pragma once

#include "base/collections/OrderedMap.h"
#include "base/dates/DateTime.h"
#include "base/objects/Object.h"

#include <filesystem>
#include <string>
#include <vector>

namespace Bi
{
class ITimeProvider;

// The settings that a configuration document can change. Times are in seconds, sizes in bytes.
struct BiConfig
{
    // Used for single events and for batches; nothing uses BatchRequestUrl.
    std::string SingleRequestUrl;
    std::string BatchRequestUrl;
    // A longer pause ends the session.
    int SessionTimeout = 0;
    std::string LocationRequestUrl;
    int LocationRequestTimeout = 0;
    // The events that are sent under their own name, and those that get another one. All others are rejected.
    std::vector<std::string> EventList;
    OrderedMap<std::string, std::string> EventMap;
    // The first two sizes count the bytes of files; the next two count two bytes for each UTF-16 unit.
    int EventsStorageTotalSize = 0;
    int EventsBucketSize = 0;
    int EventsCacheSize = 0;
    int BatchSize = 0;
    int EventsSendingCountdown = 0;
    int EventsSendingCooldown = 0;
    int EventsSendingTimeout = 0;

    // The default values for a server. Its address must not end with a slash.
    static BiConfig GetDefault(const std::string& host);

    void Fields(Archive& a);
};

// The folders of the library.
class BiFilePaths
{
public:
    static constexpr const char* ModuleRootFolderName = "BI";
    static constexpr const char* CacheBucketFolderName = "CacheBucket";
    static constexpr const char* EventsFolderName = "Events";
    static constexpr const char* TempFolderName = "Temp";
    static constexpr const char* EventsStorageBackupFolderName = "EventsBackups";
    static constexpr const char* WordsSelectedFolderName = "WordsSelectedStates";
    static constexpr const char* WordsSelectedInstantFolderName = "WordsSelectedInstantStates";

    using Path = std::filesystem::path;

    explicit BiFilePaths(Path root) : _root(std::move(root)) {}

    Path EventsStorageFolderPath() const { return _root / EventsFolderName; }
    Path BiModuleTempFolderPath() const { return _root / TempFolderName; }
    Path EventsStorageBackupFolderPath() const { return _root / EventsStorageBackupFolderName; }
    Path CacheBucketEventStorageFolderPath() const { return CacheBucket() / EventsFolderName; }
    Path CacheBucketEventTempStoragePath() const { return CacheBucket() / TempFolderName; }
    Path CacheBucketEventBackupStoragePath() const { return CacheBucket() / EventsStorageBackupFolderName; }
    Path WordsSelectedStoragePath() const { return _root / WordsSelectedFolderName; }
    Path WordsSelectedInstantStoragePath() const { return _root / WordsSelectedInstantFolderName; }

private:
    Path CacheBucket() const { return _root / CacheBucketFolderName; }

    Path _root;
};

// What the game tells the library about itself.
struct BiApplication
{
    // The document with "AppId", "PackageVersion" and "Config".
    std::string SettingsDocument;
    // The server's address. If it is empty, nothing leaves the machine.
    std::string Host;
    std::string Version;
    // The folder that belongs to the library.
    std::filesystem::path Folder;
};

// The settings that come with the game, and the configuration now in force.
class BiSettings : public Object
{
public:
    explicit BiSettings(const BiApplication& application);

    bool HasHost() const { return !Host.empty(); }
    const std::string& SingleRequestUrl() const { return Config.SingleRequestUrl; }
    const std::string& BatchRequestUrl() const { return Config.BatchRequestUrl; }
    int SessionTimeoutInSeconds() const { return Config.SessionTimeout; }
    const std::string& LocationRequestUrl() const { return Config.LocationRequestUrl; }
    int LocationRequestTimeout() const { return Config.LocationRequestTimeout; }

    // Whether a pause was long enough to end a session; fractions of a second do not count.
    bool IsSessionEnd(DateTime lastTime, DateTime now) const;
    bool IsSessionEnd(DateTime lastTime, const ITimeProvider& time) const;
    bool IsSessionEnd(int64_t sessionDuration) const { return SessionTimeoutInSeconds() < sessionDuration; }

    std::string Host;
    std::string AppId;
    std::string AppVersion;
    std::string PackageVersion;
    // The configuration document that comes with the game.
    std::string DefaultConfig;
    BiConfig Config;
    BiFilePaths FilePath;
};

// The version of this library.
namespace BiAnalyticsVersion
{
constexpr const char* FallbackVersion = "0.0.0";

std::string Version(const BiSettings& settings);
}
}
