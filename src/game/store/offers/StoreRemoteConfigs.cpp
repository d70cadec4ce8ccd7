#include "game/store/offers/StoreRemoteConfigs.h"

#include "game/store/offers/OfferViewData.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
void AddBundleTexts(LocalizationUtils& texts, const StoreBundleConfig& bundle)
{
    using namespace StoreBundlesViewHelper;
    texts.AddRuntimeTranslation(bundle.OfferId + NamePostfix, bundle.View.Name);
    texts.AddRuntimeTranslation(bundle.OfferId + DescriptionPostfix, bundle.View.Description);
    texts.AddRuntimeTranslation(bundle.OfferId + StickerTextPostfix, bundle.View.StickerText);
}
}

const StoreBundleConfig* StoreBundleRemoteConfig::Find(const std::string& offerId) const
{
    for (const StoreBundleConfig& bundle : GetConfigData())
        if (bundle.OfferId == offerId)
            return &bundle;
    return nullptr;
}

void StoreBundleRemoteConfig::OnParseComplete()
{
    if (!_texts)
        return;
    for (const StoreBundleConfig& bundle : GetConfigData())
    {
        _texts->AddRuntimeTranslation(bundle.OfferId + StoreBundlesViewHelper::TitlePostfix, bundle.View.Title);
        AddBundleTexts(*_texts, bundle);
    }
}

void StoreGiftsRemoteConfig::OnParseComplete()
{
    if (!_texts)
        return;
    for (const auto& [type, gift] : GetConfigData().Gifts)
        AddBundleTexts(*_texts, gift.Bundle);
}
