#pragma once

#include "game/levels/LevelInfo.h"

class CommonLevelsDatabase;
class PacksConfig;

// What main and daily levels have in common: a pack, and words from the common levels.
class DefaultLevelInfoBase : public LevelInfo
{
public:
    bool IsTutorialDialogInfoLevel() const override { return PackId == 0 && LevelInPackId == 0; }
    bool HasWordInDictionary(const std::string& word) const override;

protected:
    DefaultLevelInfoBase(
        int totalLevelId, ILevelSelectService& selectService, ILevelPostProcessService& postProcessService,
        const PacksConfig& packs, CommonLevelsDatabase& database, const RemoteValues& config, Random& random);

    std::vector<std::string> LoadWords(const std::string& levelId, std::string& packId) override;

private:
    CommonLevelsDatabase& _database;
};
