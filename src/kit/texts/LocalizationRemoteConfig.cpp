#include "kit/texts/LocalizationRemoteConfig.h"

#include "base/hashes/Hashes.h"
#include "base/json/Archive.h"
#include "kit/config/documents/ConfigTexts.h"

std::string LocalizationRemoteConfig::JsonText() const
{
    const std::string text = RemoteText();
    return text.empty() ? _defaultText : text;
}

void LocalizationRemoteConfig::SetDefaultValue(std::string text)
{
    _defaultText = std::move(text);
    _md5 = GetMD5(_defaultText);
}

void LocalizationRemoteConfig::Setup(ConfigTexts& texts)
{
    _texts = &texts;
    _md5 = GetMD5(_defaultText);
}

void LocalizationRemoteConfig::OnRemoteDataFetched(Callback<std::string> onParseComplete)
{
    if (const std::string text = RemoteText(); !text.empty())
        _md5 = GetMD5(text);
    OnRemoteConfigLoadedEvent();
    onParseComplete(_name);
}

void LocalizationRemoteConfig::CheckConfig(const Json& name) const
{
    const std::string title = name.AsText() + ".Tittle";
    RefuseIf(!_localizations.GetLocalization(Language::Russian).Has(title), "Russian has no text " + title);
}

std::string LocalizationRemoteConfig::RemoteText() const
{
    return _texts ? _texts->GetRemoteConfigData(_name) : "";
}
