#include "game/store/purchases/frameworks/FrameworkFactory.h"

#include "game/store/purchases/frameworks/XsollaFramework.h"

std::unique_ptr<IPurchasingFramework> FrameworkFactory::Create(IapSystemType type) const
{
    switch (type)
    {
    case IapSystemType::None:
        return nullptr;
    case IapSystemType::StoreIap:
        return std::make_unique<StoreIAPFramework>();
    case IapSystemType::Xsolla:
        return std::make_unique<XsollaFramework>(_store, _analytics);
    }
    throw MissingKey("there is no purchase system " + EnumName(type));
}
