#pragma once

#include "base/objects/Object.h"

#include <string>
#include <vector>

class LocalizationUtils;
class PacksConfig;
class Random;

// A fact by its place in the list of a pack.
struct MainLevelFactViewInfo
{
    int LevelId = 0;
    int PackId = 0;

    bool operator==(const MainLevelFactViewInfo&) const = default;
};

// The fact for a completed level. It comes from the level's pack, or from the next one if the pack is complete. After
// the very last level it is random.
MainLevelFactViewInfo CreateFactViewInfo(const PacksConfig& packs, int totalLevelId, Random& random);

// Facts about the sea, a list for each pack, in the player's language.
class MainLevelFactsList : public Object
{
public:
    explicit MainLevelFactsList(const LocalizationUtils& texts) : _texts(texts) {}

    // Starts over at the end of a short list. Empty when the pack has no facts.
    std::string GetFact(const MainLevelFactViewInfo& info) const;
    std::vector<std::string> LoadFactsByPackId(int packId) const;

private:
    const LocalizationUtils& _texts;
};
