#include "kit/config/experiments/EarlyTestService.h"

#include "base/json/Records.h"
#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "base/random/Random.h"
#include "base/text/Split.h"
#include "engine/frame/Wait.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/config/experiments/ExperimentConditions.h"
#include "kit/config/experiments/ExperimentConfigs.h"
#include "kit/player/PlayerSettings.h"

#include <algorithm>

namespace
{
constexpr const char* FilePath = "/LanternHarbor/EarlyTest/early_test_config.json";
constexpr const char* CacheFolder = "EarlyTest";
constexpr const char* CacheFile = "EarlyTest/early_test_config.json";
constexpr const char* RollsPrefsKey = "_EarlyTestRolls";
constexpr double RequestTimeoutSec = 10;
constexpr int RollsCount = 100;

void Log(const std::string& message)
{
    Dbg::Log(EarlyTestTag, message);
}

std::string LogPrefix(const EarlyTestExperiment& experiment)
{
    return "Experiment '" + experiment.Id + "': ";
}
}

EarlyTestService::EarlyTestService(
    HttpClient& http, const ServerHosts& hosts, const Files& files, Preferences& preferences, PlayerSettings& player,
    AppAnalytics& analytics, const Device& device, Random& random, const Clocks& clocks)
    : _http(http),
      _files(files),
      _preferences(preferences),
      _player(player),
      _analytics(analytics),
      _device(device),
      _random(random),
      _clocks(clocks)
{
    if (const auto cached = _files.Read(CacheFile))
        _cachedConfig = Parse(*cached);
    if (hosts.EarlyTests.empty())
        _networkStatus = NetworkLoadStatus::RequestFailed;
    else
        Load(ServerHosts::Address(hosts.EarlyTests, FilePath));
}

std::optional<EarlyTestConfig> EarlyTestService::Parse(const std::string& text)
{
    if (Trim(text).empty())
        return {};
    try
    {
        const Json document = Json::Parse(text);
        return document.IsNull() ? std::nullopt : std::optional(ReadRecord<EarlyTestConfig>(document));
    }
    catch (const std::exception& error)
    {
        Log(std::string("Config parse error: ") + error.what());
        return {};
    }
}

Task<> EarlyTestService::Load(std::string url)
{
    HttpRequest request{url};
    request.Headers = {{"Cache-Control", "no-cache"}};
    request.TimeLimit = RequestTimeoutSec;
    const HttpResponse response = co_await _http.Get(std::move(request));
    _networkStatus = HandleResponse(response);
}

NetworkLoadStatus EarlyTestService::HandleResponse(const HttpResponse& response)
{
    if (!response.IsSuccess())
    {
        Log(Format(
            "Config request failed: {0} (code {1}). Cached config will be used: {2}", response.Error, response.Code,
            _cachedConfig.has_value()));
        if (response.Result == HttpResult::ProtocolError)
            _analytics.TrackEarlyExpConfigUnavailable();
        return NetworkLoadStatus::RequestFailed;
    }
    _networkConfig = Parse(response.Body);
    if (!_networkConfig)
    {
        Log(Format("Config parse failed. Cached config will be used: {0}", _cachedConfig.has_value()));
        _analytics.TrackEarlyExpConfigUnavailable();
        return NetworkLoadStatus::ParseFailed;
    }
    Guarded(
        "EarlyTestService::Save",
        [&]
        {
            _files.CreateFolder(CacheFolder);
            _files.Write(CacheFile, response.Body);
        });
    // It is too late for this run. But a disabled experiment must forget its rolls, so that players roll again if it is
    // enabled later.
    if (_isApplied)
        RemoveRollsOfDisabled(_networkConfig->Experiments);
    Log(Format("Config loaded from network. Experiments: {0}", _networkConfig->Experiments.size()));
    return NetworkLoadStatus::Success;
}

Task<> EarlyTestService::WaitForConfigAsync(double timeoutSeconds) const
{
    if (IsLoadFinished())
        co_return;
    const double deadline = _clocks.RealTime() + timeoutSeconds;
    co_await Wait::Until([this, deadline] { return IsLoadFinished() || _clocks.RealTime() >= deadline; });
    if (!IsLoadFinished())
        Log(Format(
            "Config wait timeout ({0} sec). Cached config will be used: {1}", timeoutSeconds,
            _cachedConfig.has_value()));
}

void EarlyTestService::ApplyToDefaults(RCConsts& consts)
{
    if (std::exchange(_isApplied, true))
        return;
    const auto& config = _networkConfig ? _networkConfig : _cachedConfig;
    Log(Format(
        "=== Distribution start === config source: {0}, network status: {1}, load finished: {2}",
        _networkConfig  ? "network"
        : _cachedConfig ? "cache"
                        : "none",
        EnumName(_networkStatus), IsLoadFinished()));
    if (!config)
    {
        TrackNoConfig();
        Log("=== Distribution end === no config, player is not in any experiment");
        return;
    }

    const Rolls saved = LoadRolls();
    Log(Format(
        "Experiments in config: {0}. Saved rolls: {1}", config->Experiments.size(),
        saved.Count() ? WriteRecord(saved) : "none"));
    Rolls rolls = saved;
    RemoveOrphanedRolls(config->Experiments, rolls);
    for (const EarlyTestExperiment& experiment : config->Experiments)
        if (TryJoinTestGroup(experiment, rolls))
        {
            ApplyExperimentConfigs(experiment, consts);
            _appliedExperimentIds.push_back(experiment.Id);
        }
    if (rolls != saved)
        SaveRolls(rolls);
    if (config->Experiments.empty())
        return Log("=== Distribution end === no experiments to apply");
    std::string ids = _appliedExperimentIds.empty() ? "none (default settings)" : Join(_appliedExperimentIds, ", ");
    if (_appliedExperimentIds.size() > 1)
        ids += " (several in test group, last one wins: '" + _appliedExperimentIds.back() + "')";
    Log("=== Distribution end === test group in: " + ids);
}

void EarlyTestService::RemoveOrphanedRolls(const std::vector<EarlyTestExperiment>& experiments, Rolls& rolls) const
{
    for (const std::string& id : rolls.Keys())
    {
        const auto hasId = [&](const EarlyTestExperiment& experiment) { return experiment.Id == id; };
        if (std::any_of(experiments.begin(), experiments.end(), hasId))
            continue;
        rolls.Remove(id);
        Log("Experiment '" + id + "' not found in config, saved data removed");
        _analytics.TrackEarlyExpSkipped("test_not_found", id);
    }
}

void EarlyTestService::RemoveRollsOfDisabled(const std::vector<EarlyTestExperiment>& experiments) const
{
    Rolls rolls = LoadRolls();
    bool isChanged = false;
    for (const EarlyTestExperiment& experiment : experiments)
        if (!experiment.Enabled && rolls.Remove(experiment.Id))
        {
            isChanged = true;
            Log("Experiment '" + experiment.Id + "' is disabled, saved data removed");
        }
    if (isChanged)
        SaveRolls(rolls);
}

bool EarlyTestService::MayTakePart(const EarlyTestExperiment& experiment, Rolls& rolls) const
{
    if (experiment.Id.empty())
    {
        Log("Experiment skipped: empty experiment or id");
        return false;
    }
    Log(Format(
        "--- Experiment '{0}' --- enabled: {1}, eligible_users: {2}, keyword: {3}, keyword_base: {4}, "
        "keyword_test: {5}, force_test_group: {6}",
        experiment.Id, experiment.Enabled, experiment.EligibleUsers, experiment.Keyword, experiment.KeywordBase,
        experiment.KeywordTest,
        experiment.ForceTestGroup ? (*experiment.ForceTestGroup ? "True" : "False") : "not set"));
    if (!experiment.Enabled)
    {
        const bool hadRoll = rolls.Remove(experiment.Id);
        Log(LogPrefix(experiment) + "RESULT = skipped (disabled)" + (hadRoll ? ", saved roll removed" : ""));
        return false;
    }
    const std::string failed = FindFailedCondition(experiment.Conditions, _device, _player.ApplicationOpensCount == 0);
    if (!failed.empty())
        Log(LogPrefix(experiment) + "RESULT = skipped (condition '" + failed + "' failed), roll not generated");
    return failed.empty();
}

std::optional<EarlyTestService::Group> EarlyTestService::ChooseGroup(
    const EarlyTestExperiment& experiment, Rolls& rolls) const
{
    if (experiment.ForceTestGroup)
        return Group{
            *experiment.ForceTestGroup, Format("force_test_group {0} -> roll ignored", *experiment.ForceTestGroup)};

    const bool isNew = !rolls.Contains(experiment.Id);
    if (isNew)
        rolls.Add(experiment.Id, _random.Range(0, RollsCount));
    const int roll = rolls.At(experiment.Id);
    Log(Format("{0}roll {1} ({2})", LogPrefix(experiment), roll, isNew ? "new" : "saved"));
    if (roll >= experiment.EligibleUsers)
    {
        Log(Format(
            "{0}roll {1} >= eligible_users {2} -> RESULT = OUT of experiment (default settings)", LogPrefix(experiment),
            roll, experiment.EligibleUsers));
        _analytics.TrackEarlyExpSkipped("not_eligible", experiment.Id);
        return {};
    }
    const bool isTest = roll % 2 == 0;
    return Group{
        isTest, Format(
                    "roll {0} < eligible_users {1} -> in experiment; roll is {2}", roll, experiment.EligibleUsers,
                    isTest ? "even" : "odd")};
}

bool EarlyTestService::TryJoinTestGroup(const EarlyTestExperiment& experiment, Rolls& rolls) const
{
    if (!MayTakePart(experiment, rolls))
        return false;
    const std::optional<Group> group = ChooseGroup(experiment, rolls);
    if (!group)
        return false;
    Log(LogPrefix(experiment) + group->Reason +
        " -> RESULT = " + (group->IsTest ? "TEST group (experiment settings)" : "CONTROL group (default settings)") +
        (experiment.ForceTestGroup ? " [FORCED]" : ""));

    const std::string& name = group->IsTest ? experiment.KeywordTest : experiment.KeywordBase;
    if (!experiment.Keyword.empty() && !name.empty())
    {
        _analytics.TrackEarlyTestProperty(experiment.Keyword, name);
        Log(LogPrefix(experiment) + "analytics property " + experiment.Keyword + " = " + name);
    }
    _analytics.TrackEarlyExpAssigned(experiment.Id, experiment.Keyword, name);
    return group->IsTest;
}

void EarlyTestService::TrackNoConfig() const
{
    if (!IsLoadFinished())
    {
        Log("No config: wait timeout");
        return _analytics.TrackEarlyExpTimeoutSkip();
    }
    const std::string reason = _networkStatus == NetworkLoadStatus::ParseFailed ? "bad_config" : "no_config";
    Log("No config: " + reason);
    _analytics.TrackEarlyExpSkipped(reason);
}

EarlyTestService::Rolls EarlyTestService::LoadRolls() const
{
    Rolls rolls;
    if (const std::string text = _preferences.GetString(RollsPrefsKey); !text.empty())
        Guarded("EarlyTestService::LoadRolls", [&] { rolls = ReadRecord<Rolls>(text); });
    return rolls;
}

void EarlyTestService::SaveRolls(const Rolls& rolls) const
{
    _preferences.SetString(RollsPrefsKey, WriteRecord(rolls));
    Log("Saved rolls updated: " + WriteRecord(rolls));
}
