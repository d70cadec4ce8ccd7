#pragma once

#include "game/levels/database/CommonLevelsDatabase.h"
#include "game/levels/database/CrosswordLevelsDatabase.h"
#include "game/levels/database/DatabaseUpdateService.h"
#include "game/levels/database/LevelsDatabaseRemoteConfig.h"

// Puts the documents of a package into the database that the game is using.
template <class Database>
class DatabaseMerger : public DatabaseUpdateService
{
protected:
    DatabaseMerger(
        HttpClient& http, const Files& files, std::string kind, Saved<std::string>& lastUrlId, Database& database)
        : DatabaseUpdateService(http, files, std::move(kind), lastUrlId),
          _database(database)
    {
    }

    std::string ActualUrlId() const override { return _database.ActualUrlId(); }

    std::string MergeMetadata(const std::string& locale, const std::string& text) override
    {
        auto& levels = _database.GetByLocale(locale);
        using Metadata = std::decay_t<decltype(levels.GetMetadataAll().begin()->second)>;
        auto document = ReadRecord<LevelsDataWrapper<Metadata>>(text);
        for (const Metadata& record : document.Data)
            levels.UpdateMetadata(record);
        document.Data.clear();
        for (const auto& [id, record] : levels.GetMetadataAll())
            document.Data.push_back(record);
        return WriteRecord(document);
    }

    std::string MergeWordsList(const std::string& locale, const std::string& text) override
    {
        auto& levels = _database.GetByLocale(locale);
        auto document = ReadRecord<LevelsDataWrapper<std::string>>(text);
        levels.AddWords(std::move(document.Data));
        document.Data = levels.GetAllWords();
        return WriteRecord(document);
    }

private:
    Database& _database;
};

class CommonLevelsDatabaseUpdateService : public DatabaseMerger<CommonLevelsDatabase>
{
public:
    CommonLevelsDatabaseUpdateService(
        HttpClient& http, const Files& files, LevelsPlayerSettings& settings, CommonLevelsDatabase& database,
        LevelsDatabaseCommonRemoteConfig& config)
        : DatabaseMerger(http, files, "Common", settings.LastCommonLevelsDatabaseUrlId, database)
    {
        config.SubscribeAndApply(this, &DatabaseUpdateService::OnRemoteDataFetched);
    }
};

class CrosswordLevelsDatabaseUpdateService : public DatabaseMerger<CrosswordLevelsDatabase>
{
public:
    CrosswordLevelsDatabaseUpdateService(
        HttpClient& http, const Files& files, LevelsPlayerSettings& settings, CrosswordLevelsDatabase& database,
        LevelsDatabaseCrosswordRemoteConfig& config)
        : DatabaseMerger(http, files, "Crossword", settings.LastCrosswordLevelsDatabaseUrlId, database)
    {
        config.SubscribeAndApply(this, &DatabaseUpdateService::OnRemoteDataFetched);
    }
};
