#pragma once

#include "base/collections/OrderedMap.h"
#include "base/objects/Ref.h"
#include "base/tasks/Task.h"

class LocalAnalyticsBackend;
class Preferences;

using AttributionValues = OrderedMap<std::string, std::string>;

// Receives where the installation, or this start of the game, came from. The texts are JSON or an error message.
class IAttributionListener
{
public:
    virtual ~IAttributionListener() = default;

    virtual void OnConversionDataSuccess(const std::string& data) = 0;
    virtual void OnConversionDataFail(const std::string& error) = 0;
    virtual void OnAppOpenAttribution(const std::string& data) = 0;
    virtual void OnAppOpenAttributionFailure(const std::string& error) = 0;
};

// What one impression has earned.
struct AttributionAdRevenue
{
    std::string MonetizationNetwork;
    int MediationNetwork = 0;
    std::string Currency;
    double Revenue = 0;
};

// The service that knows which advertisement brought a player, and what that player was worth.
class IAttribution
{
public:
    virtual ~IAttribution() = default;

    virtual void Init(const std::string& developerKey, IAttributionListener& listener) = 0;
    virtual void SetHost(const std::string& prefix, const std::string& host) = 0;
    virtual void EnableTcfDataCollection(bool isEnabled) = 0;
    // The listener receives the conversion data in a later frame.
    virtual void Start() = 0;
    virtual void SetIsDebug(bool isDebug) = 0;

    // The service's id for this installation. It can be read at any time.
    virtual std::string AttributionId() = 0;
    virtual void SendEvent(const std::string& name, const AttributionValues& values) = 0;
    virtual void LogAdRevenue(const AttributionAdRevenue& revenue, const AttributionValues& values) = 0;
    virtual void UpdateServerUninstallToken(const std::string& token) = 0;
};

// A local stand-in. It reports that no advertisement has brought the player.
class LocalAttribution : public Object, public IAttribution
{
public:
    LocalAttribution(LocalAnalyticsBackend& backend, Preferences& preferences)
        : _backend(backend),
          _preferences(preferences)
    {
    }

    void Init(const std::string& developerKey, IAttributionListener& listener) override;
    void SetHost(const std::string& prefix, const std::string& host) override;
    void EnableTcfDataCollection(bool isEnabled) override;
    void Start() override;
    void SetIsDebug(bool isDebug) override;

    std::string AttributionId() override;
    void SendEvent(const std::string& name, const AttributionValues& values) override;
    void LogAdRevenue(const AttributionAdRevenue& revenue, const AttributionValues& values) override;
    void UpdateServerUninstallToken(const std::string& token) override;

private:
    Task<> DeliverConversionData();

    LocalAnalyticsBackend& _backend;
    Preferences& _preferences;
    Ref<IAttributionListener> _listener;
};
