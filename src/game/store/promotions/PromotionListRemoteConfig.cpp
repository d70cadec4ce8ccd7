#include "game/store/promotions/PromotionListRemoteConfig.h"

#include "game/store/promotions/PromotionsViewHelper.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
template <class View>
void AddPromotionTexts(LocalizationUtils& texts, const std::string& owner, const View& view)
{
    using namespace PromotionsViewHelper;
    texts.AddRuntimeTranslation(owner + TitlePostfix, view.Title);
    texts.AddRuntimeTranslation(owner + NamePostfix, view.Name);
    texts.AddRuntimeTranslation(owner + DescriptionPostfix, view.Description);
    texts.AddRuntimeTranslation(owner + StickerTextPostfix, view.StickerText);
}
}

std::vector<const IPromotionConfig*> PromotionListRemoteConfig::GetPromotionConfigs() const
{
    const PromotionListConfig& list = GetConfigData();
    std::vector<const IPromotionConfig*> records;
    const auto addAll = [&](const auto& kind)
    {
        for (const IPromotionConfig& record : kind)
            records.push_back(&record);
    };
    addAll(list.BundleSales);
    addAll(list.DiscountOffers);
    addAll(list.InstantSales);
    addAll(list.UniqueDesiredHints);
    records.insert(records.end(), {&list.InstantSpins, &list.UniqueNoAdsBonus, &list.NoAdsAndBonus});
    std::erase_if(records, [](const IPromotionConfig* record) { return record->Id.empty(); });
    return records;
}

const IPromotionConfig* PromotionListRemoteConfig::Find(const std::string& promotionId) const
{
    for (const IPromotionConfig* record : GetPromotionConfigs())
        if (record->Id == promotionId)
            return record;
    return nullptr;
}

void PromotionListRemoteConfig::OnParseComplete()
{
    if (!_texts)
        return;
    const PromotionListConfig& list = GetConfigData();
    const auto add = [&](const auto& record) { AddPromotionTexts(*_texts, record.Id, record.View); };
    std::ranges::for_each(list.BundleSales, add);
    std::ranges::for_each(list.DiscountOffers, add);
    std::ranges::for_each(list.InstantSales, add);
    add(list.InstantSpins);
    _texts->AddRuntimeTranslation(
        list.InstantSpins.Id + PromotionsViewHelper::MultiplierTextPostfix, list.InstantSpins.View.MultiplierText);
    std::ranges::for_each(list.UniqueDesiredHints, add);
    add(list.UniqueNoAdsBonus);
    add(list.NoAdsAndBonus);
    for (const PromotionBundleItem& item : list.NoAdsAndBonus.BundleItems)
        AddPromotionTexts(*_texts, item.Bundle.OfferId, item.View);
}
