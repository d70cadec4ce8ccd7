#include "kit/config/RemoteConfigService.h"

#include "base/dates/DateTime.h"
#include "base/log/Dbg.h"
#include "base/math/Arithmetic.h"
#include "engine/frame/Wait.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/application/Consts.h"
#include "services/cloud/client/CloudRemoteConfiguration.h"

namespace
{
constexpr double ConfigWaitTimeoutSec = 2;
constexpr double ParseTimeout = 5;
constexpr const char* SingleValuesName = "SingleValues";

std::string TimeText(int64_t ticks)
{
    return Format("{0:yyyy-MM-dd HH:mm:ss}", DateTime::FromTicks(ticks));
}

std::vector<std::string> AllDocuments()
{
    std::vector<std::string> names = RCConsts::BuildConfigsList();
    const std::vector<std::string>& platformNames = RCConsts::BuildPlatformConfigsList();
    names.insert(names.end(), platformNames.begin(), platformNames.end());
    return names;
}
}

RemoteConfigService::RemoteConfigService(
    RCConsts& consts, CloudRemoteConfiguration& cloud, ConfigTexts& texts, EarlyTestService& earlyTests,
    FirebaseProvider& firebase, AppAnalytics& analytics, GlobalEventManager& events, Clocks& clocks,
    FrameQueues& queues, const Device& device, std::vector<IJsonConfig*> documents)
    : RemoteValues(consts, cloud),
      _texts(texts),
      _earlyTests(earlyTests),
      _firebase(firebase),
      _analytics(analytics),
      _events(events),
      _clocks(clocks),
      _queues(queues),
      _device(device),
      _documents(std::move(documents))
{
    if (const auto kept = _texts.TryLoadCachedConfig(SingleValuesName))
        Guarded("RemoteConfigService::RestoreValues", [&] { RestoreValues(*kept); });
}

RemoteConfigService::~RemoteConfigService()
{
    _cloud.SetUpdateListener({});
}

void RemoteConfigService::Initialize()
{
    StartUp();
}

Task<> RemoteConfigService::StartUp()
{
    _consts.LoadAssetConfigs();
    _consts.LoadAssetPlatformConfigs();
    co_await ApplyEarlyTestsAsync();
    SetupDefaultConfigs();
    ParseConfigs(AllDocuments());
    _isReady = true;
    OnReadyEvent();
    if (co_await _firebase.WaitUntilInitializedAsync())
        co_await OnFirebaseInitialized();
}

Task<> RemoteConfigService::ApplyEarlyTestsAsync()
{
    try
    {
        co_await _earlyTests.WaitForConfigAsync(ConfigWaitTimeoutSec);
        _earlyTests.ApplyToDefaults(_consts);
    }
    catch (...)
    {
        Dbg::LogException(std::current_exception());
    }
}

// Registers the documents in the order of the lists, so that reports always name them in the same order. Throws for a
// listed document that no room binds, and for an unlisted one without a built-in text, which would stay empty.
void RemoteConfigService::SetupDefaultConfigs()
{
    OrderedMap<std::string, IJsonConfig*> documents;
    for (IJsonConfig* document : _documents)
        documents.Add(document->Name(), document);
    for (const auto* names : {&RCConsts::BuildConfigsList(), &RCConsts::BuildPlatformConfigsList()})
        for (const std::string& name : *names)
            Register(*documents.At(name));
    for (const auto& [name, document] : documents)
    {
        if (_registeredConfigs.Contains(name))
            continue;
        if (!_consts.TryGetDefaultJson(name))
            throw MissingKey("RCConsts does not list the document " + name);
        Register(*document);
    }
}

void RemoteConfigService::Register(IJsonConfig& document)
{
    _registeredConfigs.Add(document.Name(), &document);
    document.Setup(_texts);
}

void RemoteConfigService::ParseConfigs(const std::vector<std::string>& names)
{
    _parsingConfigsList = {names.begin(), names.end()};
    for (const std::string& name : names)
        _registeredConfigs.At(name)->OnRemoteDataFetched({this, &RemoteConfigService::OnJsonParseComplete});
}

Task<> RemoteConfigService::OnFirebaseInitialized()
{
    _loadingStart = _clocks.RealTime();
    co_await _cloud.SetDefaults(_consts.GetDefaultConfig());
    // The listener only posts the update, which is then handled outside the cloud's own call. The shared pointer keeps
    // the callback until then.
    const auto handle = std::make_shared<const Callback<RemoteUpdate>>(this, &RemoteConfigService::HandleConfigUpdate);
    _cloud.SetUpdateListener([handle, &mainThread = _queues.MainThread()](RemoteUpdate update)
                             { mainThread.Post([handle, update = std::move(update)] { (*handle)(update); }); });
    _texts.UseCloud();
    _isCloudUsed = true;
    co_await FetchDataAsync(0);
}

Task<> RemoteConfigService::FetchDataAsync(int delayMilliseconds)
{
    if (!_isCloudUsed || _runningParseWaits > 0)
        co_return;
    Dbg::Log(Consts::RCTag, "Fetching data...");
    if (delayMilliseconds > 0)
        co_await Wait::Seconds(delayMilliseconds / 1000.0);
    try
    {
        co_await _cloud.Fetch(0);
        Dbg::Log(Consts::RCTag, "Fetch completed successfully!");
    }
    catch (const TaskCancelled&)
    {
        Dbg::Log(Consts::RCTag, "Fetch canceled.");
    }
    catch (...)
    {
        Dbg::Log(Consts::RCTag, "Fetch encountered an error.");
    }
    co_await FetchComplete();
}

// A failed fetch is not repeated. New values then come with the next change that the cloud reports, or the next call of
// FetchDataAsync.
Task<> RemoteConfigService::FetchComplete()
{
    const FetchInfo info = _cloud.LastFetch();
    _analytics.TrackRemoteConfigFetched(EnumName(info.Status), EnumName(info.Reason));
    if (info.Status == FetchStatus::Pending)
        Dbg::Log(Consts::RCTag, "Latest Fetch call still pending.");
    else if (info.Status == FetchStatus::Failure && info.Reason == FetchFailure::Throttled)
        Dbg::Log(Consts::RCTag, "Fetch throttled until " + TimeText(info.ThrottledUntil));
    else if (info.Status == FetchStatus::Failure && info.Reason == FetchFailure::Error)
        Dbg::Log(Consts::RCTag, "Fetch failed for unknown reason");
    if (info.Status != FetchStatus::Success)
        co_return;

    Dbg::Log(Consts::RCTag, Format("Remote data loaded and ready (last fetch time {0}).", TimeText(info.FetchTime)));
    co_await ActivateAndParse(AllDocuments());
    OnActivateAndParseFinished();
    std::vector<std::string> applied;
    for (const auto& [name, document] : _registeredConfigs)
        if (!document->IsLocal())
            applied.push_back(name);
    RemoteConfigsApplyEvent(applied);
}

Task<> RemoteConfigService::ActivateAndParse(std::vector<std::string> names)
{
    co_await _cloud.Activate();
    for (const auto& [key, value] : _consts.GetDefaultConfig())
        if (!_registeredConfigs.Contains(key))
            RefreshValue(key);
    _texts.SaveRemoteConfig(SingleValuesName, SerializeValues());
    ParseConfigs(names);
    // Documents that are downloaded from an address may take longer. They take effect when they arrive.
    const double deadline = _clocks.RealTime() + ParseTimeout;
    ++_runningParseWaits;
    co_await Wait::Until([this, deadline] { return _parsingConfigsList.empty() || _clocks.RealTime() >= deadline; });
    --_runningParseWaits;
}

void RemoteConfigService::OnActivateAndParseFinished()
{
    _isRemoteDataFetched = true;
    _events.OnRemoteDataFetched();
}

Task<> RemoteConfigService::HandleConfigUpdate(RemoteUpdate update)
{
    Dbg::Log(Consts::RCTag, Format("Update Remote Config: sender {0}", "CloudRemoteConfiguration"));
    const bool isSuccess = update.Error == RemoteUpdateError::None;
    if (isSuccess)
    {
        std::vector<std::string> documents;
        for (const std::string& key : update.Keys)
        {
            Dbg::Log(Consts::RCTag, "Update Remote Config: key " + key);
            if (_registeredConfigs.Contains(key))
                documents.push_back(key);
        }
        co_await ActivateAndParse(documents);
        OnActivateAndParseFinished();
        OnConfigUpdateEvent(update.Keys);
        RemoteConfigsApplyEvent(documents);
    }
    else
        Dbg::Log(Consts::RCTag, Format("Update Remote Config: error {0}", EnumName(update.Error)));
    _analytics.TrackSyncFirebaseEvent(isSuccess, update.Keys);
}

void RemoteConfigService::RemoteConfigsApplyEvent(const std::vector<std::string>& names)
{
    if (names.empty())
        return;
    Json parameters = Json::Object();
    for (const std::string& name : names)
    {
        const IJsonConfig& document = *_registeredConfigs.At(name);
        Json state = Json::Object();
        state.Set("version", document.Version().value_or(JsonConfigVersion()).ToString());
        state.Set("md5", document.MD5());
        parameters.Set(name, std::move(state));
    }
    std::optional<int> loadTime;
    if (_loadingStart)
        loadTime = RoundToInt(_clocks.RealTime() - *_loadingStart);
    _analytics.TrackRemoteConfigsApplyEvent(std::move(parameters), loadTime);
    _loadingStart.reset();
}
