#include "game/store/offers/StoreBundleViewConfigProvider.h"

OfferViewData StoreBundleViewConfigProvider::GetView(const LocalizationUtils& texts) const
{
    using namespace StoreBundlesViewHelper;
    OfferViewData view(texts);
    view.AddText(NameKey, OfferId() + NamePostfix);
    view.AddText(DescriptionKey, OfferId() + DescriptionPostfix);
    view.AddText(StickerTextKey, OfferId() + StickerTextPostfix);
    view.AddValue(BundleIconKey, _config.View.BundleIcon);
    view.AddValue(StickerIconKey, _config.View.StickerIcon);
    return view;
}
