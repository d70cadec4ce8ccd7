#include "game/store/offers/OfferView.h"

#include "kit/texts/LocalizationUtils.h"

bool OfferView::Has(const std::string& key) const
{
    if (const std::string* translationKey = _keys.Find(key))
        return _texts.HasRuntimeTranslation(*translationKey);
    const std::string* value = _values.Find(key);
    return value && !value->empty();
}

std::string OfferView::Get(const std::string& key) const
{
    if (const std::string* translationKey = _keys.Find(key))
        return _texts.GetRuntimeTranslation(*translationKey);
    const std::string* value = _values.Find(key);
    return value ? *value : std::string();
}
