#pragma once

#include "game/store/purchases/frameworks/IapSystemType.h"
#include "game/store/purchases/frameworks/IPurchasingFramework.h"

class AppAnalytics;

class FrameworkFactory : public Object
{
public:
    FrameworkFactory(IStoreService& store, AppAnalytics& analytics) : _store(store), _analytics(analytics) {}

    // Null for None; throws for an unknown system.
    std::unique_ptr<IPurchasingFramework> Create(IapSystemType type) const;

private:
    IStoreService& _store;
    AppAnalytics& _analytics;
};
