#include "game/play/facts/MainLevelFactsList.h"

#include "base/random/Random.h"
#include "base/text/Split.h"
#include "kit/player/PacksConfig.h"
#include "kit/texts/LocalizationUtils.h"

MainLevelFactViewInfo MainLevelFactsList::CreateFactViewInfo(
    const PacksConfig& packs, int totalLevelId, Random& random) const
{
    if (totalLevelId >= packs.TotalScore() - 1)
    {
        const int packId = random.Range(0, packs.PacksCount());
        return {random.Range(0, packs.Packs.at(size_t(packId)).LevelsCount), packId};
    }
    const LevelId level = packs.ScoreToLevelInfo(totalLevelId);
    std::vector<MainLevelFactViewInfo> known;
    const auto addPack = [&](int packId)
    {
        const int count = int(LoadFactsByPackId(packId).size());
        for (int i = 0; i < count; ++i)
            known.push_back({i, packId});
    };
    addPack(level.PackId);
    for (int packId = 0; packId < level.PackId; ++packId)
        addPack(packId);
    return known.empty() ? MainLevelFactViewInfo() : known[size_t(level.LevelInPackId) % known.size()];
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
