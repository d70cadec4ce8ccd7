#include "game/store/purchases/frameworks/StorePurchasingModulesProvider.h"

void PurchasingModulesBuilder::Register(std::unique_ptr<IPurchasingModuleBuilder> builder)
{
    const std::string id = builder->Id();
    _buildersMap[id] = std::move(builder);
}

std::shared_ptr<IPurchasingModule> PurchasingModulesBuilder::Build(const std::string& id) const
{
    const auto found = _buildersMap.find(id);
    return found == _buildersMap.end() ? nullptr : found->second->Build();
}

StorePurchasingModulesProvider::StorePurchasingModulesProvider(IStoreService& store)
{
    RegisterBuilder(std::make_unique<StoreStandardPurchasingModuleBuilder>(store));
}

void StorePurchasingModulesProvider::RegisterBuilder(std::unique_ptr<IPurchasingModuleBuilder> builder)
{
    _modulesBuilder.Register(std::move(builder));
}

std::shared_ptr<IPurchasingModule> StorePurchasingModulesProvider::Get(const std::string& id)
{
    std::shared_ptr<IPurchasingModule>& module = _cachedModules[id];
    if (!module)
        module = _modulesBuilder.Build(id);
    return module;
}

std::shared_ptr<IPurchasingModule> StorePurchasingModulesProvider::GetOrDefault(const std::string& id)
{
    const auto module = Get(id);
    return module ? module : GetDefault();
}
