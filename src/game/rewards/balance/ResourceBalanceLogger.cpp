#include "game/rewards/balance/ResourceBalanceLogger.h"

#include "base/log/Dbg.h"
#include "base/text/Format.h"

#include <algorithm>

namespace
{
constexpr std::string_view ResourceBalanceTag = "[ResourceBalance]";
bool IsNested(const JsonMember& member)
{
    return member.Value.IsObject() || member.Value.IsArray();
}

std::string IndentedText(const Json& value)
{
    if (!value.IsObject() || value.Members().empty())
        return value.Write();
    std::string lines;
    for (const JsonMember& member : value.Members())
        lines += (lines.empty() ? "\n  " : ",\n  ") + Json(member.Name).Write() + ": " + member.Value.Write();
    return "{" + lines + "\n}";
}

void LogToken(const std::string& path, const Json& value)
{
    if (value.IsArray())
    {
        for (size_t i = 0; i < value.Items().size(); ++i)
            LogToken(Format("{0}[{1}]", path, i), value.At(i));
    }
    else if (value.IsObject() && std::ranges::any_of(value.Members(), IsNested))
    {
        for (const JsonMember& member : value.Members())
            LogToken(path + "." + member.Name, member.Value);
    }
    else
        Dbg::Log(ResourceBalanceTag, path + ": " + IndentedText(value));
}

// The saved form contains the segment as a number, the log shows its name.
Json ToReadableJson(const ResourceBalanceData& data)
{
    Json json = ResourceBalanceLogger::ToJson(data);
    json.Set("SkillSegmentType", EnumName(data.SkillSegmentType));
    return json;
}
}

ResourceBalanceLogType ResourceBalanceLogger::LogType()
{
    if (!_settings.ResourceBalanceLogType.IsStored())
        SetLogType(ResourceBalanceLogType::None);
    return _settings.ResourceBalanceLogType;
}

void ResourceBalanceLogger::LogResourceBalanceSetConfig(const ResourceBalanceConfig& config, const std::string& version)
{
    LogByType(
        "SetConfig",
        [&](Json& entry)
        {
            entry.Set("CurrentConfigVersion", version);
            entry.Set("CurrentConfig", ToJson(config));
        });
}

void ResourceBalanceLogger::LogResourceBalanceUpdateConfig(
    const ResourceBalanceConfig& config, const std::string& version, const ResourceBalanceConfig& previous,
    const std::optional<JsonConfigVersion>& previousVersion)
{
    const auto current = [&](Json& entry)
    {
        entry.Set("CurrentConfig", ToJson(config));
        entry.Set("CurrentConfigVersion", version);
    };
    const auto before = [&](Json& entry)
    {
        entry.Set("PreviousConfig", ToJson(previous));
        entry.Set("PreviousConfigVersion", previousVersion ? Json(previousVersion->ToString()) : Json());
    };
    LogByType("UpdateConfig", current, before);
}

void ResourceBalanceLogger::LogResourceBalanceSetData(const ResourceBalanceData& data)
{
    LogByType("SetData", [&](Json& entry) { entry.Set("CurrentBalanceData", ToReadableJson(data)); });
}

void ResourceBalanceLogger::LogResourceBalanceUpdateData(
    const ResourceBalanceData& data, const std::optional<ResourceBalanceData>& previous)
{
    LogByType(
        "UpdateData", [&](Json& entry) { entry.Set("CurrentBalanceData", ToReadableJson(data)); },
        [&](Json& entry) { entry.Set("PreviousBalanceData", previous ? ToReadableJson(*previous) : Json()); });
}

void ResourceBalanceLogger::LogResourceBalanceRewardRebalance(
    ResourceBalanceMechanicType mechanic, const Members& shortMembers, const Members& fullMembers)
{
    LogByType("RewardRebalance " + EnumName(mechanic), shortMembers, fullMembers);
}

void ResourceBalanceLogger::LogByType(const std::string& name, const Members& shortMembers, const Members& fullMembers)
{
    if (LogType() == ResourceBalanceLogType::None)
        return;
    Json entry = Json::Object();
    shortMembers(entry);
    if (LogType() == ResourceBalanceLogType::Full && fullMembers)
        fullMembers(entry);
    LogToken(name, entry);
}
