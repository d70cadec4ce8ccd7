#pragma once

#include "game/rewards/balance/ResourceBalanceActivator.h"

class BiAnalyticsHelper;
class InventoryController;

// Stores the last measurement. While the system is inactive, it neither returns nor accepts one.
class ResourceBalanceDataProvider : public Object
{
public:
    ResourceBalanceDataProvider(
        const ResourceBalanceActivator& activator, ResourceBalancePlayerSettings& settings,
        ResourceBalanceLogger& logger)
        : _activator(activator),
          _settings(settings),
          _logger(logger)
    {
    }

    Event<ResourceBalanceData> OnDataChanged;

    std::optional<ResourceBalanceData> TryGetData() const;
    bool TrySetData(const ResourceBalanceData& data);

private:
    const ResourceBalanceActivator& _activator;
    ResourceBalancePlayerSettings& _settings;
    ResourceBalanceLogger& _logger;
};

// Compares what the player owns with what players of the same skill segment should own.
class ResourceBalanceDataCalculator : public Object
{
public:
    ResourceBalanceDataCalculator(
        const ResourceBalanceConfigProvider& config, const ResourceBalanceDataProvider& data,
        const InventoryController& inventory, const PlayerSettings& player,
        const SegmentationPlayerSettings& segmentation, const BiAnalyticsHelper& prices)
        : _config(config),
          _data(data),
          _inventory(inventory),
          _player(player),
          _segmentation(segmentation),
          _prices(prices)
    {
    }

    // In coins, including the value of the items.
    float CalculatePlayerBalance() const;
    ResourceBalanceData CalculatePlayerBalanceData() const;

private:
    const ResourceBalanceConfigProvider& _config;
    const ResourceBalanceDataProvider& _data;
    const InventoryController& _inventory;
    const PlayerSettings& _player;
    const SegmentationPlayerSettings& _segmentation;
    const BiAnalyticsHelper& _prices;
};

// Measures the player's balance, stores the result and reports it.
class ResourceBalanceDataUpdater : public Object
{
public:
    ResourceBalanceDataUpdater(
        const ResourceBalanceDataCalculator& calculator, ResourceBalanceDataProvider& data,
        ResourceBalanceLogger& logger, AppAnalytics& analytics)
        : _calculator(calculator),
          _data(data),
          _logger(logger),
          _analytics(analytics)
    {
    }

    Event<ResourceBalanceData> OnDataUpdated;

    // False while the system is inactive.
    bool UpdateData();

private:
    const ResourceBalanceDataCalculator& _calculator;
    ResourceBalanceDataProvider& _data;
    ResourceBalanceLogger& _logger;
    AppAnalytics& _analytics;
};
