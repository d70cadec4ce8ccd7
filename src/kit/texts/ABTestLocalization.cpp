#include "kit/texts/ABTestLocalization.h"

std::string ABTestLocalizationHelper::KeyOf(const std::string& formattedKey) const
{
    return Format(formattedKey, _texts.GetLocaleName() == "ru" ? _name.JsonText() : _name.DefaultJSONText());
}

void ABTestLocalization::OnEnable()
{
    _name->OnRemoteConfigLoadedEvent.Add(this, &ABTestLocalization::UpdateKey);
    _texts->OnLocaleChangedEvent.Add(this, &ABTestLocalization::UpdateKey);
}

void ABTestLocalization::OnDisable()
{
    _name->OnRemoteConfigLoadedEvent.Remove(this, &ABTestLocalization::UpdateKey);
    _texts->OnLocaleChangedEvent.Remove(this, &ABTestLocalization::UpdateKey);
}
