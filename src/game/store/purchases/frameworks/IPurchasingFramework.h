#pragma once

#include "game/store/purchases/frameworks/StorePurchasingModulesProvider.h"

// The additional steps that one purchase system needs when the store opens or a purchase is completed.
class IPurchasingFramework
{
public:
    virtual ~IPurchasingFramework() = default;

    // Once, before the store is opened.
    virtual void Register(StorePurchasingModulesProvider& provider) = 0;
    virtual void OnInitialized(IStoreController& controller, IExtensionProvider& extensions) = 0;
    // Called once for each purchase whose goods have been credited.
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
