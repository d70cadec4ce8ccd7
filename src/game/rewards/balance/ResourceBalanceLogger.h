#pragma once

#include "game/rewards/balance/ResourceBalancePlayerSettings.h"

#include <functional>

// The debug log of the balance system: a line for each flat record. Unless a developer chooses otherwise it is silent.
class ResourceBalanceLogger : public Object
{
public:
    // Adds the members of an entry to an object.
    using Members = std::function<void(Json&)>;

    explicit ResourceBalanceLogger(ResourceBalancePlayerSettings& settings) : _settings(settings) {}

    // The first reading stores the default.
    ResourceBalanceLogType LogType();
    void SetLogType(ResourceBalanceLogType type) { _settings.ResourceBalanceLogType = type; }

    void LogResourceBalanceSetConfig(const ResourceBalanceConfig& config, const std::string& version);
    void LogResourceBalanceUpdateConfig(
        const ResourceBalanceConfig& config, const std::string& version, const ResourceBalanceConfig& previous,
        const std::optional<JsonConfigVersion>& previousVersion);
    void LogResourceBalanceSetData(const ResourceBalanceData& data);
    void LogResourceBalanceUpdateData(
        const ResourceBalanceData& data, const std::optional<ResourceBalanceData>& previous);
    // What every entry holds, and what only the full log adds.
    void LogResourceBalanceRewardRebalance(
        ResourceBalanceMechanicType mechanic, const Members& shortMembers, const Members& fullMembers);

    template <class T>
    static Json ToJson(const T& record)
    {
        return Json::Parse(WriteRecord(record));
    }

private:
    void LogByType(const std::string& name, const Members& shortMembers, const Members& fullMembers = {});

    ResourceBalancePlayerSettings& _settings;
};
