#include "game/store/offers/IPurchasingInfoProxy.h"

std::string IPurchasingInfoProxy::ProductId() const
{
    const PaymentConfig* current = TryGetPaymentConfig(PaymentConfigType::Current);
    return current ? current->ConsoleId : std::string();
}

int IPurchasingInfoProxy::PriceInVideos() const
{
    const PaymentConfig* rewarded = TryGetPaymentConfig(PaymentConfigType::Rewarded);
    return rewarded ? rewarded->PriceRewardedVideo : 0;
}

int IPurchasingInfoProxy::AmountOf(ContainerItemType goods) const
{
    const int* amount = Goods().Find(goods);
    return amount ? *amount : 0;
}

bool IPurchasingInfoProxy::IsEqual(const IPurchasingInfoProxy& other) const
{
    return PurchasingInfoProxyHelper::IsEqual(*this, other);
}

bool PurchasingInfoProxyHelper::IsEqual(const IPurchasingInfoProxy& a, const IPurchasingInfoProxy& b)
{
    const auto isSameProduct = [&](PaymentConfigType type)
    {
        const PaymentConfig* first = a.TryGetPaymentConfig(type);
        const PaymentConfig* second = b.TryGetPaymentConfig(type);
        return first && second && first->ConsoleId == second->ConsoleId;
    };
    return isSameProduct(PaymentConfigType::Current) || isSameProduct(PaymentConfigType::Rewarded);
}
