#pragma once

#include "base/container/Container.h"
#include "bi/BiConfigService.h"
#include "bi/BiEvents.h"
#include "bi/BiWorld.h"
#include "bi/data/InternalDataContainer.h"
#include "bi/FuncInternalLogger.h"
#include "bi/IBiAnalytics.h"
#include "bi/record/EventReceiveHandlersAggregator.h"

namespace Bi
{
struct BiPipeline;

// The client. Until Init it only has its configuration and its saved data.
class BiAnalytics : public Object, public IBiAnalytics, public ITickable
{
public:
    BiAnalytics(
        BiSettings& settings, Preferences& preferences, ITimeProvider& time, AppLifeCycleController& lifeCycle,
        LocalFileIo& io, HttpClient& web, Device& device, ICrashInfoSource* crashes,
        std::vector<IEventReceiveHandler*> receiveHandlers);
    ~BiAnalytics() override;

    BiEvents* Events() override { return _pipeline ? &_events : nullptr; }
    IBiAnalytics& Init(
        Properties userProperties, const std::string& appsflyerId, const UserGeoLocation& location) override;

    IBiAnalytics& SetConfig(const std::string& text) override;
    IBiAnalytics& SetAppmetricaId(const std::string& appmetricaId) override;
    IBiAnalytics& SetFirestoreId(const std::string& firestoreId) override;
    IBiAnalytics& SetIsTest(bool isTest) override;
    IBiAnalytics& SetAbTestGroup(const std::string& abTestGroup) override;
    IBiAnalytics& SetLogFunc(LogFunc logFunc) override;
    IBiAnalytics& SetExceptionFunc(ExceptionFunc exceptionFunc) override;
    IBiAnalytics& SetSegmentationService(IBiSegmentationService& segmentationService) override;

    using IBiAnalytics::SendEvent;
    void SendEvent(const std::string& eventName, const Json& eventData) override;
    void SendEvents(const std::vector<BiEventEntry>& eventEntries) override;

    std::function<std::string()> ActivateEventValidationFunc(bool isActive) override;
    void ListenInitializeOrFire(Callback<> action) override;

    // With false, the client drops the game's events again, as it did before Init. Before Init this has no effect.
    void SetInitStatus(bool status) { _isInit = status && _pipeline; }

    void Tick() override;

private:
    IBiAnalytics& SaveText(const char* key, const std::string& value);
    void AfterInitActions();
    std::string ValidationInfo();

    BiWorld _world;
    FuncInternalLogger _logger;
    InternalDataContainer _data;
    BiConfigService _configService;
    BiEvents _events{*this};
    EventReceiveHandlersAggregator _receiveHandlers;
    IBiSegmentationService* _segmentationService = nullptr;
    std::vector<std::unique_ptr<IEventReceiveHandler>> _fetchTriggers;
    std::vector<Callback<>> _afterInitActions;
    // Null until Init.
    std::unique_ptr<BiPipeline> _pipeline;
    bool _isInit = false;
};
}
