#pragma once

#include "ads/containers/FormatContainer.h"
#include "ads/providers/LoadService.h"

// Serves interstitials or videos, with one ad unit or with a selector for several.
class FullscreenAdContainer : public FormatContainer, public IFullscreenAdProvider
{
public:
    using FormatContainer::FormatContainer;
    ~FullscreenAdContainer() override { Retire(); }

    Task<> Initialize(AdConfiguration configuration, AdConfiguration defaultConfiguration) override;

    FullscreenStates State() override { return _provider ? _provider->State() : FullscreenStates::NotInitialized; }
    Task<AdShowResult> Show(std::string placement) override;
    bool IsReady() override { return _provider && _provider->IsReady(); }
    ILoadService* LoadService() override { return &_loadService; }
    BidfloorContextFiller* Bidfloor() override { return _provider ? _provider->Bidfloor() : nullptr; }
    Task<> Dispose() override;

protected:
    virtual std::optional<FullscreenSelectorConfiguration> GetSelectorConfiguration(
        const SelectorConfigurations& selectors) const = 0;
    virtual std::vector<FullscreenConfiguration> GetProviderConfigurations(
        const AdConfiguration& configuration) const = 0;

private:
    Task<> ApplyFallback() override;
    // Keeps the current provider if the configuration does not have this format.
    Task<> SetUp(AdConfiguration configuration);
    Task<> CreateProvider(FullscreenConfiguration unit);
    Task<> CreateSelector(FullscreenSelectorConfiguration selector, std::vector<FullscreenConfiguration> units);
    Task<> DisposeProvider();

    IFullscreenAdProvider* _provider = nullptr;
    FormatLoadService _loadService;
    Task<AdShowResult> _lastShow = Task<AdShowResult>::From();
};

class InterstitialFormatAdContainer : public FullscreenAdContainer
{
public:
    InterstitialFormatAdContainer(std::shared_ptr<ICompositor> compositor, ServiceLocator& serviceLocator)
        : FullscreenAdContainer(AdFormat::Inter, std::move(compositor), serviceLocator)
    {
    }

private:
    std::optional<FullscreenSelectorConfiguration> GetSelectorConfiguration(
        const SelectorConfigurations& selectors) const override
    {
        return selectors.Interstitial;
    }

    std::vector<FullscreenConfiguration> GetProviderConfigurations(const AdConfiguration& configuration) const override
    {
        return EntriesOf<FullscreenConfiguration>(configuration.Interstitials);
    }
};

class RewardedFormatAdContainer : public FullscreenAdContainer
{
public:
    RewardedFormatAdContainer(std::shared_ptr<ICompositor> compositor, ServiceLocator& serviceLocator)
        : FullscreenAdContainer(AdFormat::Reward, std::move(compositor), serviceLocator)
    {
    }

private:
    std::optional<FullscreenSelectorConfiguration> GetSelectorConfiguration(
        const SelectorConfigurations& selectors) const override
    {
        return selectors.Reward;
    }

    std::vector<FullscreenConfiguration> GetProviderConfigurations(const AdConfiguration& configuration) const override
    {
        return EntriesOf<FullscreenConfiguration>(configuration.Rewards);
    }
};
