#include "game/hints/usage/HintUsageResolver.h"

#include "kit/application/GlobalEventManager.h"

IHintStrategy& IHintUsageResolver::ResolveHintStrategy(const HintUsageContext& hintUsageContext) const
{
    if (IHintStrategy* strategy = FindHintStrategy(hintUsageContext))
        return *strategy;
    throw ArgumentError(Format("Cannot resolve hint usage context: {0}", hintUsageContext.ToString()));
}

HintUsageResolver::HintUsageResolver(
    IHintStrategiesFactory& factory, HintUsagesRemoteConfig& config, GlobalEventManager& events)
    : _config(config),
      _presetStaticHintStrategies(factory.CreateStaticStrategies()),
      _presetSwitchHintStrategies(factory.CreateSwitchStrategies())
{
    events.OnRemoteDataFetched.Add(this, &HintUsageResolver::SetupHintStrategiesToUse);
    // A document may be read some frames after it was fetched.
    config.SubscribeAndApply(this, &HintUsageResolver::SetupHintStrategiesToUse);
}

void HintUsageResolver::SetupHintStrategiesToUse()
{
    ClearHintStrategies();
    for (const auto& [hintType, usages] : _config.GetConfigData())
        for (const HintUsageInfo& usage : usages.EnumerateUsages())
        {
            // RandomLetters works only in crosswords. Anywhere else the player would watch a video for nothing.
            if (usage.IsRewarded && usage.UsageType == HintUsageType::RandomLetters &&
                usage.GameType != GameType::Crossword)
                continue;
            const auto context = HintUsageContext::Create(hintType, usage);
            if (!context.IsNone() && !TryAddStaticHintStrategy(usage.UsageType, context))
                TryAddSwitchHintStrategy(usage.UsageType, context);
        }
}

void HintUsageResolver::ClearHintStrategies()
{
    _staticHintStrategies.clear();
    _switchHintStrategies.clear();
}

bool HintUsageResolver::TryAddStaticHintStrategy(HintUsageType usageType, const HintUsageContext& context)
{
    const auto preset = _presetStaticHintStrategies.find(usageType);
    if (preset == _presetStaticHintStrategies.end())
        return false;
    _staticHintStrategies.emplace_back(context, preset->second.get());
    return true;
}

bool HintUsageResolver::TryAddSwitchHintStrategy(HintUsageType usageType, const HintUsageContext& context)
{
    const auto preset = _presetSwitchHintStrategies.find(usageType);
    if (preset == _presetSwitchHintStrategies.end())
        return false;
    _switchHintStrategies.emplace_back(context, &preset->second);
    return true;
}

IHintStrategy* HintUsageResolver::FindHintStrategy(const HintUsageContext& hintUsageContext) const
{
    for (const auto& [context, strategy] : _staticHintStrategies)
        if (context == hintUsageContext)
            return strategy;
    for (const auto& [context, byMode] : _switchHintStrategies)
        if (context == hintUsageContext)
            return &byMode->CreateStrategy(context);
    return nullptr;
}

void HintUsageResolver::ResetHints()
{
    for (const auto& [context, strategy] : _staticHintStrategies)
        strategy->Reset();
    for (const auto& [context, byMode] : _switchHintStrategies)
        byMode->Reset();
}

int HintUsageResolver::GetHintCost(HintType hintType) const
{
    const IHintStrategy* strategy = SelectFromStrategy(hintType);
    return strategy ? strategy->Cost() : -1;
}

bool HintUsageResolver::IsHintUnlocked(HintType hintType) const
{
    const IHintStrategy* strategy = SelectFromStrategy(hintType);
    return strategy && strategy->IsUnlocked();
}

const IHintStrategy* HintUsageResolver::SelectFromStrategy(HintType hintType) const
{
    for (const auto& [context, strategy] : _staticHintStrategies)
        if (context.HintType == hintType)
            return strategy;
    for (const auto& [context, byMode] : _switchHintStrategies)
        if (context.HintType == hintType)
            return &byMode->DefaultStrategy();
    return nullptr;
}
