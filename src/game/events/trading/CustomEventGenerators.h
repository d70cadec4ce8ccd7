#pragma once

#include "game/events/trading/CustomEventPlayerSettings.h"

class Random;

class ICustomEventBoardItemsGeneratorService
{
public:
    virtual ~ICustomEventBoardItemsGeneratorService() = default;
    virtual std::vector<CustomEventTier> GenerateItems(int itemsCount) = 0;
};

class ICustomEventTradeGenerationService
{
public:
    virtual ~ICustomEventTradeGenerationService() = default;
    virtual SharedTradeOffer GenerateTradeOffer() = 0;
};

// Chooses the tiers of a level's items at random. After a long series without the fourth tier, the next item is certain
// to have it.
class CustomEventBoardItemsGeneratorService : public Object, public ICustomEventBoardItemsGeneratorService
{
public:
    CustomEventBoardItemsGeneratorService(
        const CustomEventRemoteConfig& config, CustomEventPlayerSettings& settings, Random& random)
        : _config(config),
          _settings(settings),
          _random(random)
    {
    }

    std::vector<CustomEventTier> GenerateItems(int itemsCount) override;
    void ResetElementSpawnCounter() { _settings.ElementSpawnCounter = 0; }

private:
    const CustomEventRemoteConfig& _config;
    CustomEventPlayerSettings& _settings;
    Random& _random;
};

// Generates the endless sequence of recipes. Later recipes can use higher tiers and require more items of them.
class CustomEventTradeGenerationService : public Object, public ICustomEventTradeGenerationService
{
public:
    CustomEventTradeGenerationService(
        const CustomEventRemoteConfig& config, CustomEventPlayerSettings& settings, Random& random)
        : _config(config),
          _settings(settings),
          _random(random)
    {
    }

    SharedTradeOffer GenerateTradeOffer() override;

private:
    const CustomEventRemoteConfig& _config;
    CustomEventPlayerSettings& _settings;
    Random& _random;
};

// The number of items in a level with this many words. Halves are rounded to the nearest even number.
int CalculateItemsCount(const CustomEventGameplayConfig& config, int wordsCount);
