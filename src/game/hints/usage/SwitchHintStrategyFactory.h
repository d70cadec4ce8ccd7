#pragma once

#include "base/text/Format.h"
#include "game/hints/IHintStrategy.h"
#include "game/hints/usage/HintUsagesRemoteConfig.h"

// All that decides how a hint works.
struct HintUsageContext
{
    ::HintType HintType = ::HintType::None;
    ::GameType GameType = ::GameType::None;
    bool IsRewarded = false;

    static HintUsageContext Create(::HintType hintType, const HintUsageInfo& usageInfo)
    {
        return {hintType, usageInfo.GameType, usageInfo.IsRewarded};
    }

    bool IsNone() const { return HintType == ::HintType::None; }

    std::string ToString() const
    {
        return Format(
            "Game type: {0}, Hint type: {1}, IsRewarded: {2}", EnumName(GameType), EnumName(HintType), IsRewarded);
    }

    bool operator==(const HintUsageContext&) const = default;
};

// A usage whose strategy depends on the mode.
class SwitchHintStrategyFactory
{
public:
    // Call it only once for each mode.
    SwitchHintStrategyFactory& On(GameType gameType, std::unique_ptr<IHintStrategy> strategy)
    {
        _factory.Add(gameType, std::move(strategy));
        return *this;
    }

    SwitchHintStrategyFactory& SetDefault(std::unique_ptr<IHintStrategy> strategy)
    {
        _defaultStrategy = std::move(strategy);
        return *this;
    }

    IHintStrategy& DefaultStrategy() const { return *_defaultStrategy; }

    // Returns the same strategy every time; despite its name it creates none.
    IHintStrategy& CreateStrategy(const HintUsageContext& hintUsageContext) const
    {
        const auto* own = _factory.Find(hintUsageContext.GameType);
        return own ? **own : *_defaultStrategy;
    }

    void Reset() const
    {
        for (const auto& [gameType, strategy] : _factory)
            strategy->Reset();
        _defaultStrategy->Reset();
    }

private:
    OrderedMap<GameType, std::shared_ptr<IHintStrategy>> _factory;
    std::shared_ptr<IHintStrategy> _defaultStrategy;
};

using StaticHintStrategies = std::map<HintUsageType, std::unique_ptr<IHintStrategy>>;
using SwitchHintStrategies = std::map<HintUsageType, SwitchHintStrategyFactory>;

// Each call makes new strategies; no two of them share a selector.
class IHintStrategiesFactory
{
public:
    virtual ~IHintStrategiesFactory() = default;

    // Strategies that are the same in every mode.
    virtual StaticHintStrategies CreateStaticStrategies() = 0;
    virtual SwitchHintStrategies CreateSwitchStrategies() = 0;
};
