#include "game/store/purchases/frameworks/XsollaFramework.h"

#include "game/analytics/AppAnalytics.h"
#include "game/store/purchases/frameworks/XsollaUserIdExtractor.h"

void XsollaFramework::Register(StorePurchasingModulesProvider& provider)
{
    provider.RegisterBuilder(std::make_unique<XsollaPurchasingModuleBuilder>(_store, GetXsollaSettings()));
}

void XsollaFramework::OnInitialized(IStoreController&, IExtensionProvider& extensions)
{
    SendAnalyticsXsollaId(&extensions);
}

void XsollaFramework::OnPurchaseComplete(const StoreProduct& product)
{
    _analytics.TrackXsollaPurchase(product.LocalizedPrice, product.CurrencyCode);
}

XsollaPurchasingModuleBuilderSettings XsollaFramework::GetXsollaSettings() const
{
    return {_store.WebShopSettings(), IsSandbox, LogLevel};
}

Task<> XsollaFramework::SendAnalyticsXsollaId(IExtensionProvider* extensions)
{
    const XsollaUserIdRequestResult result = co_await XsollaUserIdExtractor::GetUserIdAsync(*extensions);
    _analytics.TrackXsollaId(result.UserId);
}
