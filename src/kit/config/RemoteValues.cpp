#include "kit/config/RemoteValues.h"

#include "base/errors/Errors.h"
#include "base/json/Archive.h"
#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "base/text/Split.h"
#include "kit/application/Consts.h"
#include "services/cloud/client/CloudRemoteConfiguration.h"

namespace
{
// Never kept for the next start: a player whose access was withdrawn would have it once more.
constexpr std::string_view CheatPanel = "cheat_panel";

// The lowest value that a key may have. A helper must not be free, and a cooldown of -1 stands for "never".
int64_t LowestOf(std::string_view key)
{
    if (key == "ump_consent_cooldown_days")
        return -1;
    return key.starts_with("economy_coins_per_") && key.find("_hint") != key.npos;
}

void CheckValue(const std::string& key, const RemoteValue& value, const RemoteValue& builtIn)
{
    if (const auto* number = std::get_if<int64_t>(&value))
        RefuseIf(
            *number < LowestOf(key) || *number > INT32_MAX, Format("{0} is not {1} or more", *number, LowestOf(key)));
    if (const auto* text = std::get_if<std::string>(&value))
        RefuseIf(text->empty() && !std::get<std::string>(builtIn).empty(), "the text is empty");
}
}

template <class T>
const T& RemoteValues::Read(const std::string& key) const
{
    const auto found = _values.find(key);
    return std::get<T>(found == _values.end() ? _consts.GetDefaultJson(key) : found->second);
}

float RemoteValues::GetFloatValue(const std::string& key) const
{
    return float(Read<double>(key));
}

int RemoteValues::GetIntValue(const std::string& key) const
{
    return int(Read<int64_t>(key));
}

bool RemoteValues::GetBooleanValue(const std::string& key) const
{
    return Read<bool>(key);
}

std::string RemoteValues::GetStringValue(const std::string& key) const
{
    return Read<std::string>(key);
}

RemoteValue RemoteValues::ReadFromCloud(const std::string& key) const
{
    const RemoteValue& builtIn = _consts.GetDefaultJson(key);
    RemoteValue value = _cloud.GetAsTypeOf(key, builtIn);
    if (value != builtIn)
        CheckValue(key, value, builtIn);
    return value;
}

void RemoteValues::RefreshValue(const std::string& key)
{
    _values.erase(key);
    try
    {
        RemoteValue value = ReadFromCloud(key);
        if (value != _consts.GetDefaultJson(key))
            _values.emplace(key, std::move(value));
    }
    catch (const std::exception& fault)
    {
        Dbg::LogWarning(Consts::RCTag, key, "is not used, the built-in value counts:", fault.what());
    }
}

std::string RemoteValues::SerializeValues() const
{
    Json kept = Json::Object();
    for (const auto& [key, value] : _values)
        if (key != CheatPanel)
            kept.Set(key, RemoteValueText(value));
    return kept.Write();
}

void RemoteValues::RestoreValues(const std::string& kept)
{
    const Json values = Json::Parse(kept);
    for (const auto& [key, text] : values.Members())
        if (const RemoteValue* builtIn = _consts.TryGetDefaultJson(key); builtIn && key != CheatPanel)
            Guarded(
                key,
                [&]
                {
                    const RemoteValue value = ReadRemoteValue(text, *builtIn);
                    CheckValue(key, value, *builtIn);
                    _values.insert_or_assign(key, value);
                });
}

std::string RemoteValues::DdeveloperFirebaseIdList() const
{
    try
    {
        return _cloud.GetText("dev_fb_id_list");
    }
    catch (const MissingKey&)
    {
        return {};
    }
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
