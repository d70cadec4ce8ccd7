#include "game/levels/DefaultLevelInfoBase.h"

#include "game/levels/database/CommonLevelsDatabase.h"
#include "kit/player/PacksConfig.h"

DefaultLevelInfoBase::DefaultLevelInfoBase(
    int totalLevelId, ILevelSelectService& selectService, ILevelPostProcessService& postProcessService,
    const PacksConfig& packs, CommonLevelsDatabase& database, const RemoteValues& config, Random& random)
    : LevelInfo(selectService, postProcessService, config, random),
      _database(database)
{
    const auto level = packs.ScoreToLevelInfo(totalLevelId);
    PackId = level.PackId;
    LevelInPackId = level.LevelInPackId;
    TotalLevelId = totalLevelId;
}

bool DefaultLevelInfoBase::HasWordInDictionary(const std::string& word) const
{
    return _database.HasWord(word);
}

std::vector<std::string> DefaultLevelInfoBase::LoadWords(const std::string& levelId, std::string& packId)
{
    packId = _database.GetMetadataVersion();
    std::vector<std::string> words;
    for (const CommonWordData& word : _database.GetLevel(levelId))
        words.push_back(word.Word);
    return words;
}
