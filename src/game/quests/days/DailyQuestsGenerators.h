#pragma once

#include "game/quests/QuestsRemoteConfig.h"

class QuestsManager;
class QuestsPlayerSettings;
class Random;

class IDailyQuestsGenerator
{
public:
    virtual ~IDailyQuestsGenerator() = default;
    virtual std::vector<std::string> GenerateQuests(
        const std::vector<std::string>& currentActiveQuests, const QuestsConfig& config) = 0;
};

// Chooses one quest for each slot of the configuration: the one that is already offered, otherwise a random one. A slot
// without an available quest gets an empty id.
class DefaultDailyQuestsGenerator : public Object, public IDailyQuestsGenerator
{
public:
    DefaultDailyQuestsGenerator(const QuestsManager& quests, Random& random) : _quests(quests), _random(random) {}

    std::vector<std::string> GenerateQuests(
        const std::vector<std::string>& current, const QuestsConfig& config) override;

private:
    const QuestsManager& _quests;
    Random& _random;
};

// Returns the quests that a developer has chosen in the developer panel.
class CheatsDailyQuestsGenerator : public Object, public IDailyQuestsGenerator
{
public:
    explicit CheatsDailyQuestsGenerator(const QuestsPlayerSettings& settings) : _settings(settings) {}

    std::vector<std::string> GenerateQuests(const std::vector<std::string>&, const QuestsConfig&) override;

private:
    const QuestsPlayerSettings& _settings;
};
