#include "game/events/trading/CustomEventViewProviders.h"

#include "kit/texts/LocalizationUtils.h"

std::string CustomEventViewProviderLocal::GetIconByType(CustomEventType type) const
{
    const auto dialogs = CustomEventViewConfigLocal::TrtGetDialogsByType(type);
    return dialogs ? dialogs->EventButtonArt : "";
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
    return CustomEventViewConfigRemote::GetStartDescription(_texts, _config.EventKey, GetEventName());
}
