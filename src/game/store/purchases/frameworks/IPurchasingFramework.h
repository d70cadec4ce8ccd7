#pragma once

#include "game/store/purchases/frameworks/StorePurchasingModulesProvider.h"

// What one purchase system needs done around the events of the store.
class IPurchasingFramework
{
public:
    virtual ~IPurchasingFramework() = default;

    // Once, before the store is opened.
    virtual void Register(StorePurchasingModulesProvider& provider) = 0;
    virtual void OnInitialized(IStoreController& controller, IExtensionProvider& extensions) = 0;
    // Once for each purchase that was handed over.
    virtual void OnPurchaseComplete(const StoreProduct& product) = 0;
};

// The platform's own store needs nothing.
class StoreIAPFramework : public IPurchasingFramework
{
public:
    void Register(StorePurchasingModulesProvider&) override {}
    void OnInitialized(IStoreController&, IExtensionProvider&) override {}
    void OnPurchaseComplete(const StoreProduct&) override {}
};
