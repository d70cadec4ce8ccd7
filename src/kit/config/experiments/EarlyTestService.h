#pragma once

#include "engine/frame/Clocks.h"
#include "engine/preferences/Preferences.h"
#include "engine/resources/Files.h"
#include "kit/config/experiments/EarlyTestConfig.h"
#include "kit/config/RCConsts.h"
#include "services/device/Device.h"
#include "services/web/HttpClient.h"

class AppAnalytics;
class PlayerSettings;
class Random;

// The state of the download of the experiments.
ENUM(NetworkLoadStatus, Pending, Success, RequestFailed, ParseFailed)

// Runs experiments, which give a share of the players other built-in values before any of them is read. A roll of the
// dice decides once for each experiment; the player then stays in that group.
class EarlyTestService : public Object
{
public:
    EarlyTestService(
        HttpClient& http, const ServerHosts& hosts, const Files& files, Preferences& preferences,
        PlayerSettings& player, AppAnalytics& analytics, const Device& device, Random& random, const Clocks& clocks);

    // Waits until the download of the experiments has ended. After a failure or the timeout, those of an earlier run
    // are used.
    Task<> WaitForConfigAsync(double timeoutSeconds) const;
    // Finds the player's groups and changes the built-in values. Only the first call has an effect.
    void ApplyToDefaults(RCConsts& consts);

    bool IsLoadFinished() const { return _networkStatus != NetworkLoadStatus::Pending; }
    bool IsApplied() const { return _isApplied; }
    // The experiments whose new values this player has.
    const std::vector<std::string>& AppliedExperimentIds() const { return _appliedExperimentIds; }

private:
    using Rolls = OrderedMap<std::string, int>;
    struct Group
    {
        bool IsTest = false;
        // For the log.
        std::string Reason;
    };

    static std::optional<EarlyTestConfig> Parse(const std::string& text);
    Task<> Load(std::string url);
    NetworkLoadStatus HandleResponse(const HttpResponse& response);

    void RemoveOrphanedRolls(const std::vector<EarlyTestExperiment>& experiments, Rolls& rolls) const;
    void RemoveRollsOfDisabled(const std::vector<EarlyTestExperiment>& experiments) const;
    // Whether the experiment runs and the player meets its conditions.
    bool MayTakePart(const EarlyTestExperiment& experiment, Rolls& rolls) const;
    // Goes by the player's roll, which is made only once, unless the experiment prescribes a group. Empty if the player
    // does not take part.
    std::optional<Group> ChooseGroup(const EarlyTestExperiment& experiment, Rolls& rolls) const;
    // Finds the group and reports it. True when the player gets the new values.
    bool TryJoinTestGroup(const EarlyTestExperiment& experiment, Rolls& rolls) const;
    void TrackNoConfig() const;

    Rolls LoadRolls() const;
    void SaveRolls(const Rolls& rolls) const;

    HttpClient& _http;
    const Files& _files;
    Preferences& _preferences;
    PlayerSettings& _player;
    AppAnalytics& _analytics;
    const Device& _device;
    Random& _random;
    const Clocks& _clocks;

    std::optional<EarlyTestConfig> _cachedConfig;
    std::optional<EarlyTestConfig> _networkConfig;
    NetworkLoadStatus _networkStatus = NetworkLoadStatus::Pending;
    bool _isApplied = false;
    std::vector<std::string> _appliedExperimentIds;
};
