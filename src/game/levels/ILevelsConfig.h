#pragma once

#include "base/events/Event.h"

#include <string>
#include <vector>

struct DailyLevelConfig;
struct LevelBalanceSystemConfig;

// What the levels read of the game's configuration.
class ILevelsConfig
{
public:
    virtual ~ILevelsConfig() = default;

    virtual bool SortWordsAlphabetically() const = 0;
    // The text of a key; scripts are such texts.
    virtual std::string GetStringValue(const std::string& key) const = 0;
    virtual const LevelBalanceSystemConfig& GetLevelBalanceSystemConfig() const = 0;
    virtual const DailyLevelConfig& GetDailyLevelConfig() const = 0;

    // The keys that a server has changed while the game was running.
    Event<std::vector<std::string>> OnConfigUpdate;
};
