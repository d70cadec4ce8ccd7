#pragma once

#include "base/tasks/Task.h"
#include "game/store/purchases/frameworks/IPurchasingFramework.h"

class AppAnalytics;

using XsollaPurchasingModuleBuilderSettings = WebShopConfiguration;

class XsollaPurchasingModuleBuilder : public IPurchasingModuleBuilder
{
public:
    static constexpr const char* ModuleId = "Xsolla";

    XsollaPurchasingModuleBuilder(IStoreService& store, XsollaPurchasingModuleBuilderSettings settings)
        : _store(store),
          _settings(std::move(settings))
    {
    }

    std::string Id() const override { return ModuleId; }
    std::shared_ptr<IPurchasingModule> Build() override { return _store.BuildWebShopModule(_settings); }

private:
    IStoreService& _store;
    const XsollaPurchasingModuleBuilderSettings _settings;
};

// Sells through the web shop, and reports who the player is there and what was paid.
class XsollaFramework : public Object, public IPurchasingFramework
{
public:
    static constexpr bool IsSandbox = false;
    static constexpr WebShopLogLevel LogLevel = WebShopLogLevel::Debug;

    XsollaFramework(IStoreService& store, AppAnalytics& analytics) : _store(store), _analytics(analytics) {}

    void Register(StorePurchasingModulesProvider& provider) override;
    void OnInitialized(IStoreController& controller, IExtensionProvider& extensions) override;
    void OnPurchaseComplete(const StoreProduct& product) override;

private:
    XsollaPurchasingModuleBuilderSettings GetXsollaSettings() const;
    Task<> SendAnalyticsXsollaId(IExtensionProvider* extensions);

    IStoreService& _store;
    AppAnalytics& _analytics;
};
