#pragma once

#include "game/rewards/balance/ResourceBalancePlayerSettings.h"

#include <functional>

// The debug log of the balance system. It is silent unless a developer switches it on.
class ResourceBalanceLogger : public Object
{
public:
    // Adds members to the JSON object of a log entry.
    using Members = std::function<void(Json&)>;

    explicit ResourceBalanceLogger(ResourceBalancePlayerSettings& settings) : _settings(settings) {}

    // The first call stores the default.
    ResourceBalanceLogType LogType();
    void SetLogType(ResourceBalanceLogType type) { _settings.ResourceBalanceLogType = type; }

    void LogResourceBalanceSetConfig(const ResourceBalanceConfig& config, const std::string& version);
    void LogResourceBalanceUpdateConfig(
        const ResourceBalanceConfig& config, const std::string& version, const ResourceBalanceConfig& previous,
        const std::optional<JsonConfigVersion>& previousVersion);
    void LogResourceBalanceSetData(const ResourceBalanceData& data);
    void LogResourceBalanceUpdateData(
        const ResourceBalanceData& data, const std::optional<ResourceBalanceData>& previous);
    // Every entry contains the short members; only the full log adds the others.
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
