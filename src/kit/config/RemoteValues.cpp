#include "kit/config/RemoteValues.h"

#include "base/json/Json.h"
#include "base/log/Dbg.h"
#include "base/text/Split.h"
#include "services/cloud/client/CloudRemoteConfiguration.h"

template <class T>
T RemoteValues::Read(const std::string& key, T (CloudRemoteConfiguration::*read)(std::string_view) const) const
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
    return float(Read(key, &CloudRemoteConfiguration::GetDouble));
}

int RemoteValues::GetIntValue(const std::string& key) const
{
    return int(Read(key, &CloudRemoteConfiguration::GetInt64));
}

bool RemoteValues::GetBooleanValue(const std::string& key) const
{
    return Read(key, &CloudRemoteConfiguration::GetBool);
}

std::string RemoteValues::GetStringValue(const std::string& key) const
{
    return Read(key, &CloudRemoteConfiguration::GetText);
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
