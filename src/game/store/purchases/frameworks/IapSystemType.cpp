#include "game/store/purchases/frameworks/IapSystemType.h"

#include "game/store/purchases/frameworks/XsollaFramework.h"

std::string IapSystemTypeExtensions::ConvertToModuleId(IapSystemType type)
{
    if (type == IapSystemType::StoreIap)
        return StoreStandardPurchasingModuleBuilder::ModuleId;
    return type == IapSystemType::Xsolla ? XsollaPurchasingModuleBuilder::ModuleId : "";
}

std::string IapSystemTypeExtensions::ConvertToAnalyticStoreId(std::optional<IapSystemType> type)
{
    if (type == IapSystemType::StoreIap)
        return "google_play";
    return type == IapSystemType::Xsolla ? "xsolla" : "undefined";
}
