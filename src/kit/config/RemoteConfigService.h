#pragma once

#include "base/container/Container.h"
#include "engine/frame/FrameQueues.h"
#include "kit/application/FirebaseProvider.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/config/documents/ConfigTexts.h"
#include "kit/config/documents/JsonConfig.h"
#include "kit/config/experiments/EarlyTestService.h"
#include "kit/config/RemoteValues.h"
#include "services/device/Device.h"

#include <set>

class AppAnalytics;
struct RemoteUpdate;

// The remote configuration of all features. Single values are read here; each document is a service of its own. At
// first the built-in settings apply, changed by early tests and by what the last run has kept; then those of the cloud,
// which are read at the start and after every change that it reports.
class RemoteConfigService : public RemoteValues, public IInitializable
{
public:
    RemoteConfigService(
        RCConsts& consts, CloudRemoteConfiguration& cloud, ConfigTexts& texts, EarlyTestService& earlyTests,
        FirebaseProvider& firebase, AppAnalytics& analytics, GlobalEventManager& events, Clocks& clocks,
        FrameQueues& queues, const Device& device, std::vector<IJsonConfig*> documents);
    ~RemoteConfigService() override;

    void Initialize() override;

    // True once the documents hold their built-in records.
    bool IsDefaultConfigsLoaded() const { return _isReady; }
    bool IsReady() const { return _isReady; }
    Event<> OnReadyEvent;
    // True once the settings of the cloud are in effect.
    bool IsRemoteDataFetched() const { return _isRemoteDataFetched; }
    // Raised with all keys that the cloud has changed while the game was running.
    Event<std::vector<std::string>> OnConfigUpdateEvent;

    // All documents by key.
    const OrderedMap<std::string, IJsonConfig*>& RegisteredConfigs() const { return _registeredConfigs; }
    std::string GetRemoteConfigData(const std::string& configName) const
    {
        return _texts.GetRemoteConfigData(configName);
    }

    // Asks the cloud again. Nothing happens without a cloud, before the first fetch, and while documents are being
    // read.
    Task<> FetchDataAsync(int delayMilliseconds);

    bool IsCheatPanelEnabled() const { return _device.IsDevelopment || GetBooleanValue("cheat_panel"); }

private:
    Task<> StartUp();
    Task<> ApplyEarlyTestsAsync();
    void SetupDefaultConfigs();
    void Register(IJsonConfig& document);
    // Has each document read its current text. Its name leaves _parsingConfigsList when it is done.
    void ParseConfigs(const std::vector<std::string>& names);
    void OnJsonParseComplete(const std::string& name) { _parsingConfigsList.erase(name); }

    Task<> OnFirebaseInitialized();
    Task<> FetchComplete();
    Task<> ActivateAndParse(std::vector<std::string> names);
    void OnActivateAndParseFinished();
    Task<> HandleConfigUpdate(RemoteUpdate update);
    void RemoteConfigsApplyEvent(const std::vector<std::string>& names);

    ConfigTexts& _texts;
    EarlyTestService& _earlyTests;
    FirebaseProvider& _firebase;
    AppAnalytics& _analytics;
    GlobalEventManager& _events;
    Clocks& _clocks;
    FrameQueues& _queues;
    const Device& _device;
    const std::vector<IJsonConfig*> _documents;

    OrderedMap<std::string, IJsonConfig*> _registeredConfigs;
    std::set<std::string> _parsingConfigsList;
    // When the cloud became ready. Empty before that, and again once its first documents have been reported.
    std::optional<double> _loadingStart;
    int _runningParseWaits = 0;
    bool _isCloudUsed = false;
    bool _isReady = false;
    bool _isRemoteDataFetched = false;
};
