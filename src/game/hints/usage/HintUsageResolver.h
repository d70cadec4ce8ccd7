#pragma once

#include "game/hints/usage/SwitchHintStrategyFactory.h"

class GlobalEventManager;

class IHintUsageResolver
{
public:
    virtual ~IHintUsageResolver() = default;

    // Null when the document names no usage that works.
    virtual IHintStrategy* FindHintStrategy(const HintUsageContext& hintUsageContext) const = 0;
    // Like FindHintStrategy, but throws instead of returning null.
    IHintStrategy& ResolveHintStrategy(const HintUsageContext& hintUsageContext) const;
    // Makes the strategies forget earlier uses, at the start of a level.
    virtual void ResetHints() = 0;
};

// Knows the price of a kind of hint and whether it is unlocked, whatever mode is being played.
class IHintStrategiesService
{
public:
    virtual ~IHintStrategiesService() = default;

    // -1 for a kind without any usage.
    virtual int GetHintCost(HintType hintType) const = 0;
    virtual bool IsHintUnlocked(HintType hintType) const = 0;
};

// Finds the strategy that the document names for a hint. All that name the same usage share one strategy.
class HintUsageResolver : public Object, public IHintUsageResolver, public IHintStrategiesService
{
public:
    HintUsageResolver(IHintStrategiesFactory& factory, HintUsagesRemoteConfig& config, GlobalEventManager& events);

    IHintStrategy* FindHintStrategy(const HintUsageContext& hintUsageContext) const override;
    void ResetHints() override;

    int GetHintCost(HintType hintType) const override;
    bool IsHintUnlocked(HintType hintType) const override;

private:
    void SetupHintStrategiesToUse();
    void ClearHintStrategies();
    bool TryAddStaticHintStrategy(HintUsageType usageType, const HintUsageContext& context);
    bool TryAddSwitchHintStrategy(HintUsageType usageType, const HintUsageContext& context);
    // The strategy that stands for a kind of hint when the mode does not matter; null when it has none.
    const IHintStrategy* SelectFromStrategy(HintType hintType) const;

    HintUsagesRemoteConfig& _config;
    const StaticHintStrategies _presetStaticHintStrategies;
    const SwitchHintStrategies _presetSwitchHintStrategies;
    // In the order of the document.
    std::vector<std::pair<HintUsageContext, IHintStrategy*>> _staticHintStrategies;
    std::vector<std::pair<HintUsageContext, const SwitchHintStrategyFactory*>> _switchHintStrategies;
};
