#include "bi/BiAnalytics.h"

#include "bi/BiPipeline.h"
#include "bi/data/BiSavedKeys.h"
#include "bi/properties/Segmentation.h"
#include "bi/properties/TimeProperties.h"

namespace Bi
{
BiAnalytics::BiAnalytics(
    BiSettings& settings, Preferences& preferences, ITimeProvider& time, AppLifeCycleController& lifeCycle,
    LocalFileIo& io, HttpClient& web, Device& device, ICrashInfoSource* crashes,
    std::vector<IEventReceiveHandler*> receiveHandlers)
    : _world{settings, time, lifeCycle, io, web, device, crashes},
      _data(preferences),
      _configService(settings, _data, _logger)
{
    for (IEventReceiveHandler* handler : receiveHandlers)
        _receiveHandlers.AddHandler(*handler);
}

BiAnalytics::~BiAnalytics() = default;

IBiAnalytics& BiAnalytics::Init(
    Properties userProperties, const std::string& appsflyerId, const UserGeoLocation& location)
{
    if (_pipeline)
        return *this;
    if (_data.GetString(BiSavedKeys::CountryCode, "").empty())
        SaveText(BiSavedKeys::CountryCode, location.CountryCode);
    SaveText(BiSavedKeys::AppsflyerId, appsflyerId);

    const auto build = [&]
    {
        _pipeline = std::make_unique<BiPipeline>(
            _world, _data, _logger, _receiveHandlers, _segmentationService, std::move(userProperties));
    };
    if (!_logger.Try(build))
        return *this;
    _receiveHandlers.AddHandler(_pipeline->Validator);
    if (_pipeline->Sending)
        _logger.Try([&] { _pipeline->Sending->Initialize(); });
    _isInit = true;
    AfterInitActions();
    return *this;
}

void BiAnalytics::AfterInitActions()
{
    _logger.Try([&] { _pipeline->Handlers.FireHandlers(); });
    _pipeline->Flow.Commit();
    _pipeline->Flow.Subscribe();
    for (const Callback<>& action : std::exchange(_afterInitActions, {}))
        _logger.Try(action);
}

void BiAnalytics::ListenInitializeOrFire(Callback<> action)
{
    if (_pipeline)
        _logger.Try(action);
    else
        _afterInitActions.push_back(std::move(action));
}

void BiAnalytics::Tick()
{
    if (_pipeline)
        _pipeline->ActiveDay->CheckDay();
}

void BiAnalytics::SendEvent(const std::string& eventName, const Json& eventData)
{
    if (!_isInit)
        return;
    _pipeline->Flow.FlushPendingResume();
    _logger.Try([&] { _pipeline->Requests.SendEvent(eventName, eventData); });
}

void BiAnalytics::SendEvents(const std::vector<BiEventEntry>& eventEntries)
{
    if (!_isInit)
        return;
    _pipeline->Flow.FlushPendingResume();
    _logger.Try([&] { _pipeline->Requests.SendEvents(eventEntries); });
}

IBiAnalytics& BiAnalytics::SetConfig(const std::string& text)
{
    _configService.SetConfig(text);
    return *this;
}

IBiAnalytics& BiAnalytics::SetAppmetricaId(const std::string& appmetricaId)
{
    return SaveText(BiSavedKeys::AppmetricaId, appmetricaId);
}

IBiAnalytics& BiAnalytics::SetFirestoreId(const std::string& firestoreId)
{
    return SaveText(BiSavedKeys::FirestoreId, firestoreId);
}

IBiAnalytics& BiAnalytics::SetIsTest(bool isTest)
{
    _data.SetBool(BiSavedKeys::IsTest, isTest);
    _data.Save();
    return *this;
}

IBiAnalytics& BiAnalytics::SetAbTestGroup(const std::string& abTestGroup)
{
    return abTestGroup.empty() ? *this : SaveText(BiSavedKeys::AbTestGroup, abTestGroup);
}

IBiAnalytics& BiAnalytics::SaveText(const char* key, const std::string& value)
{
    _data.SetString(key, value);
    _data.Save();
    return *this;
}

IBiAnalytics& BiAnalytics::SetLogFunc(LogFunc logFunc)
{
    _logger.SetupLog(std::move(logFunc));
    return *this;
}

IBiAnalytics& BiAnalytics::SetExceptionFunc(ExceptionFunc exceptionFunc)
{
    _logger.SetupException(std::move(exceptionFunc));
    return *this;
}

IBiAnalytics& BiAnalytics::SetSegmentationService(IBiSegmentationService& segmentationService)
{
    _segmentationService = &segmentationService;
    _fetchTriggers.push_back(std::make_unique<SegmentationFetchTrigger>(segmentationService));
    _receiveHandlers.AddHandler(*_fetchTriggers.back());
    return *this;
}

std::function<std::string()> BiAnalytics::ActivateEventValidationFunc(bool isActive)
{
    _data.SetBool(BiSavedKeys::TestValidatorEnabled, isActive);
    return [self = Ref(this)] { return self ? self->ValidationInfo() : std::string(); };
}

std::string BiAnalytics::ValidationInfo()
{
    if (!_pipeline)
        return "Cannot get events validation info: BI not initialized.";
    std::string info;
    _logger.Try([&] { info = _pipeline->Validator.GetCurrentValidationInfo(); });
    return info;
}
}
