#include "game/play/facts/MainLevelFactsList.h"

#include "base/random/Random.h"
#include "base/text/Split.h"
#include "kit/player/PacksConfig.h"
#include "kit/texts/LocalizationUtils.h"

MainLevelFactViewInfo CreateFactViewInfo(const PacksConfig& packs, int totalLevelId, Random& random)
{
    if (totalLevelId >= packs.TotalScore() - 1)
    {
        const int packId = random.Range(0, packs.PacksCount());
        return {random.Range(0, packs.Packs.at(size_t(packId)).LevelsCount), packId};
    }
    const LevelId level = packs.ScoreToLevelInfo(totalLevelId);
    if (level.LevelInPackId + 1 < packs.Packs.at(size_t(level.PackId)).LevelsCount)
        return {level.LevelInPackId, level.PackId};
    return {0, level.PackId + 1};
}

std::string MainLevelFactsList::GetFact(const MainLevelFactViewInfo& info) const
{
    const std::vector<std::string> facts = LoadFactsByPackId(info.PackId);
    return facts.empty() ? "" : facts[size_t(info.LevelId) % facts.size()];
}

std::vector<std::string> MainLevelFactsList::LoadFactsByPackId(int packId) const
{
    const std::string key = Format("Facts.Pack_{0}", packId);
    std::vector<std::string> facts;
    if (!_texts.HasLocalizedString(key))
        return facts;
    for (const std::string& line : Split(_texts.LocalizedString(key), "\n"))
    {
        std::string_view fact = Trim(line);
        while (fact.ends_with('.'))
            fact.remove_suffix(1);
        if (!fact.empty())
            facts.emplace_back(fact);
    }
    return facts;
}
