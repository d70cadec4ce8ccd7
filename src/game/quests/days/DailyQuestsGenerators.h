#pragma once

#include "game/quests/QuestsRemoteConfig.h"

class QuestsManager;
class QuestsPlayerSettings;
class Random;

// Chooses the quests of a day.
class IDailyQuestsGenerator
{
public:
    virtual ~IDailyQuestsGenerator() = default;
    virtual std::vector<std::string> GenerateQuests(
        const std::vector<std::string>& currentActiveQuests, const QuestsConfig& config) = 0;
};

// One for each slot of the document: that which is offered already, else one by chance, else the empty id.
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

// Those that a developer has named.
class CheatsDailyQuestsGenerator : public Object, public IDailyQuestsGenerator
{
public:
    explicit CheatsDailyQuestsGenerator(const QuestsPlayerSettings& settings) : _settings(settings) {}

    std::vector<std::string> GenerateQuests(const std::vector<std::string>&, const QuestsConfig&) override;

private:
    const QuestsPlayerSettings& _settings;
};
