#include "game/events/trading/CustomEventViewProviders.h"

#include "base/geometry/ColorForms.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
std::string DescribeSeason(const LocalizationUtils& texts, Color color, const std::string& name)
{
    return texts.LocalizedString("CustomEvent.Dialog.Start.StartEventDesc", ToHex(color), name);
}
}

std::string CustomEventViewProviderLocal::GetEventName() const
{
    return _texts.LocalizedString(Format("CustomEvent.{0}.Name", EnumName(Season())));
}

std::string CustomEventViewProviderLocal::GetEventStartDescription() const
{
    return DescribeSeason(_texts, CustomEventViewConfigLocal::GetColors(Season()).Text, GetEventName());
}

std::string CustomEventViewProviderLocal::GetIconByType(CustomEventType type) const
{
    return type == CustomEventType::None ? "" : CustomEventViewConfigLocal::GetPicture(type, "item-4");
}

CustomEventViewProviderRemote::CustomEventViewProviderRemote(
    CustomEventViewRemoteConfig& document, CustomEventPlayerSettings& settings, const LocalizationUtils& texts)
    : _settings(settings),
      _texts(texts)
{
    document.SubscribeAndApply(this, &CustomEventViewProviderRemote::InitializeConfig);
}

void CustomEventViewProviderRemote::InitializeConfig(const CustomEventViewConfig& current)
{
    if (!_settings.IsActive)
        _settings.ViewConfig = current;
    _config = _settings.ViewConfig;
    Initialized();
}

std::string CustomEventViewProviderRemote::GetEventName() const
{
    return _config.GetEventName(_texts.GetLocaleName());
}

std::string CustomEventViewProviderRemote::GetEventStartDescription() const
{
    return DescribeSeason(_texts, KeyColors().Text, GetEventName());
}

const SeasonColors& CustomEventViewProviderRemote::KeyColors() const
{
    return CustomEventViewConfigLocal::GetColors(CustomEventViewConfigRemote::GetCustomEventType(_config.EventKey));
}
