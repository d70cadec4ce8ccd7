#include "game/store/offers/OfferViewData.h"

#include "kit/texts/LocalizationUtils.h"

bool OfferViewData::Has(const std::string& key) const
{
    if (const std::string* translationKey = _keys.Find(key))
        return _texts.HasRuntimeTranslation(*translationKey);
    const std::string* value = _values.Find(key);
    return value && !value->empty();
}

std::string OfferViewData::Get(const std::string& key) const
{
    if (const std::string* translationKey = _keys.Find(key))
        return _texts.GetRuntimeTranslation(*translationKey);
    const std::string* value = _values.Find(key);
    return value ? *value : std::string();
}
