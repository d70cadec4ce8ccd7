#include "kit/config/RemoteValues.h"

#include "base/json/Json.h"
#include "base/log/Dbg.h"
#include "base/text/Split.h"

template <class T>
T RemoteValues::Read(const std::string& key, T (IRemoteConfiguration::*read)(std::string_view) const) const
{
    try
    {
        return (_cloud.*read)(key);
    }
    catch (const std::exception&)
    {
        if (key == "dev_fb_id_list")
            return T();
        return std::get<T>(_consts.GetDefaultJson(key));
    }
}

float RemoteValues::GetFloatValue(const std::string& key) const
{
    return float(Read(key, &IRemoteConfiguration::GetDouble));
}

int RemoteValues::GetIntValue(const std::string& key) const
{
    return int(Read(key, &IRemoteConfiguration::GetInt64));
}

bool RemoteValues::GetBooleanValue(const std::string& key) const
{
    return Read(key, &IRemoteConfiguration::GetBool);
}

std::string RemoteValues::GetStringValue(const std::string& key) const
{
    return Read(key, &IRemoteConfiguration::GetText);
}

std::string RemoteValues::MeaningWordsServerUrl() const
{
    const std::string text = GetStringValue("meaning_words");
    if (Trim(text).empty())
        return {};
    try
    {
        const Json document = Json::Parse(text);
        const Json* url = document.Find("url_to_server");
        return url && !url->IsNull() ? url->AsText() : std::string();
    }
    catch (const std::exception& error)
    {
        Dbg::LogWarning("[MeaningWords]", "Can't parse remote config value '" + text + "': " + error.what());
        return {};
    }
}
