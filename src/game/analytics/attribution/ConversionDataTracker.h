#pragma once

#include "game/analytics/attribution/IConversionDataProvider.h"
#include "services/analytics/Attribution.h"

class GlobalEventManager;
class RemoteConfigService;

// Hands what the attribution service says about the installation to the provider that makes sense of it.
class AppsFlyerListener : public Object, public IAttributionListener
{
public:
    explicit AppsFlyerListener(IConversionDataProvider& provider) : _provider(provider) {}

    void OnConversionDataSuccess(const std::string& data) override { _provider.OnConversionDataSuccess(data); }
    void OnConversionDataFail(const std::string& error) override { _provider.OnConversionDataFailure(error); }
    void OnAppOpenAttribution(const std::string&) override {}
    void OnAppOpenAttributionFailure(const std::string&) override {}

private:
    IConversionDataProvider& _provider;
};

// Lets the provider look at the store's referrer whenever the configuration was fetched.
class ConversionDataTracker : public Object
{
public:
    ConversionDataTracker(
        IConversionDataProvider& provider, const RemoteConfigService& config, GlobalEventManager& events)
        : _provider(provider),
          _config(config),
          _events(events)
    {
    }

    // Called once, when analytics have started.
    Task<> ProcessConversionData();

private:
    void HandleSyncRemoteConfigConversionData();

    IConversionDataProvider& _provider;
    const RemoteConfigService& _config;
    GlobalEventManager& _events;
};
