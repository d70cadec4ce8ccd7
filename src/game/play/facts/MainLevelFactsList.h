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

// The fact that belongs to a completed level: packs tell about their theme, and their last level looks ahead to the
// next one. Behind the last level of all any fact may come.
MainLevelFactViewInfo CreateFactViewInfo(const PacksConfig& packs, int totalLevelId, Random& random);

// What there is to know about the sea: a list for each pack, in the player's language.
class MainLevelFactsList : public Object
{
public:
    explicit MainLevelFactsList(const LocalizationUtils& texts) : _texts(texts) {}

    // A short list starts again from its front. Empty when the pack has none.
    std::string GetFact(const MainLevelFactViewInfo& info) const;
    std::vector<std::string> LoadFactsByPackId(int packId) const;

private:
    const LocalizationUtils& _texts;
};
