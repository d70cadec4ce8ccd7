#include "kit/texts/ABTestLocalization.h"

std::string ABTestLocalizationHelper::KeyOf(const std::string& formattedKey) const
{
    const std::string tested = _texts.GetLocaleName() == "ru" ? _values.GetStringValue("Ruvuvovod_name_change") : "";
    return Format(formattedKey, tested.empty() ? "Ruvuvovod" : tested);
}

void ABTestLocalization::Construct(
    ABTestLocalizationHelper& helper, LocalizationUtils& texts, GlobalEventManager& events)
{
    _helper = &helper;
    _texts = &texts;
    _events = &events;
}

void ABTestLocalization::OnEnable()
{
    _events->OnRemoteDataFetched.Add(this, &ABTestLocalization::UpdateKey);
    _texts->OnLocaleChangedEvent.Add(this, &ABTestLocalization::UpdateKey);
}

void ABTestLocalization::OnDisable()
{
    _events->OnRemoteDataFetched.Remove(this, &ABTestLocalization::UpdateKey);
    _texts->OnLocaleChangedEvent.Remove(this, &ABTestLocalization::UpdateKey);
}
