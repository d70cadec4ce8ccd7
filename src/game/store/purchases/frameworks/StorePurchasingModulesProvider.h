#pragma once

#include "services/store/StoreService.h"

#include <map>

// Makes the module through which one purchase system sells.
class IPurchasingModuleBuilder
{
public:
    virtual ~IPurchasingModuleBuilder() = default;

    virtual std::string Id() const = 0;
    virtual std::shared_ptr<IPurchasingModule> Build() = 0;
};

class StoreStandardPurchasingModuleBuilder : public IPurchasingModuleBuilder
{
public:
    static constexpr const char* ModuleId = "StoreIAP";

    explicit StoreStandardPurchasingModuleBuilder(IStoreService& store) : _store(store) {}

    std::string Id() const override { return ModuleId; }
    std::shared_ptr<IPurchasingModule> Build() override { return _store.StandardModule(); }

private:
    IStoreService& _store;
};

// The builders by their ids.
class PurchasingModulesBuilder
{
public:
    // Replaces an earlier one of that id.
    void Register(std::unique_ptr<IPurchasingModuleBuilder> builder);
    // Null when no builder has that id.
    std::shared_ptr<IPurchasingModule> Build(const std::string& id) const;

private:
    std::map<std::string, std::unique_ptr<IPurchasingModuleBuilder>> _buildersMap;
};

// Provides the modules, and builds each only once. The builder of the platform's own module is always registered.
class StorePurchasingModulesProvider
{
public:
    explicit StorePurchasingModulesProvider(IStoreService& store);

    void RegisterBuilder(std::unique_ptr<IPurchasingModuleBuilder> builder);
    // Null if no builder has that id.
    std::shared_ptr<IPurchasingModule> Get(const std::string& id);
    std::shared_ptr<IPurchasingModule> GetOrDefault(const std::string& id);
    std::shared_ptr<IPurchasingModule> GetDefault() { return Get(StoreStandardPurchasingModuleBuilder::ModuleId); }

private:
    PurchasingModulesBuilder _modulesBuilder;
    std::map<std::string, std::shared_ptr<IPurchasingModule>> _cachedModules;
};
