#pragma once

#include "base/objects/Object.h"

#include <memory>
#include <string>
#include <vector>

class Random;
class TextResources;

class IBotNamesGenerator
{
public:
    virtual ~IBotNamesGenerator() = default;
    virtual std::string GenerateName() = 0;
};

class IBotNamesProvider
{
public:
    virtual ~IBotNamesProvider() = default;
    virtual std::unique_ptr<IBotNamesGenerator> CreateGenerator(const std::string& locale) = 0;
};

// Picks random names from a list. Names may repeat.
class BotNamesGeneratorRandom : public IBotNamesGenerator
{
public:
    BotNamesGeneratorRandom(std::vector<std::string> names, Random& random) : _names(std::move(names)), _random(random)
    {
    }
    std::string GenerateName() override;

private:
    std::vector<std::string> _names;
    Random& _random;
};

// The nicknames that ship with the game. Languages without a file of their own use the English ones.
class BotNamesProviderResourceFiles : public Object, public IBotNamesProvider
{
public:
    BotNamesProviderResourceFiles(const TextResources& resources, Random& random)
        : _resources(resources),
          _random(random)
    {
    }
    std::unique_ptr<IBotNamesGenerator> CreateGenerator(const std::string& locale) override;

private:
    const TextResources& _resources;
    Random& _random;
};
