#include "game/advertising/MaxExtraData.h"

#include "services/ads/MediationSdk.h"

void MaxExtraData::AddExtraData(const std::string& key, const std::string& value)
{
    _extraDataCache.Add(key, value);
    _sdk.SetExtraParameter(key, value);
}

void MaxExtraData::RemoveExtraData(const std::string& key)
{
    _extraDataCache.Remove(key);
    _sdk.SetExtraParameter(key, std::nullopt);
}

std::string MaxExtraData::GetAllDataString() const
{
    std::string text;
    for (const auto& [key, value] : _extraDataCache)
        text += (text.empty() ? "" : ", ") + key + "=" + value;
    return text;
}
