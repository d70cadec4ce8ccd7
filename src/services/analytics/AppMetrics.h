#pragma once

#include "base/json/Json.h"
#include "base/tasks/CompletionSource.h"

#include <optional>

class LocalAnalyticsBackend;
class Preferences;

struct AppMetricsConfig
{
    std::string ApiKey;
    bool CrashReporting = false;
    int SessionTimeoutSeconds = 0;
    bool LocationTracking = false;
    bool FirstActivationAsUpdate = false;
};

// One change to the player's profile at the service.
struct ProfileUpdate
{
    enum class Kind
    {
        Set,
        SetIfUndefined,
        AddToCounter
    };

    Kind Change = Kind::Set;
    std::string Name;
    // A text, a number or a flag.
    Json Value;
};

struct RevenueReceipt
{
    std::string Data;
    std::string Signature;
};

struct Revenue
{
    int64_t PriceMicros = 0;
    std::string Currency;
    std::optional<RevenueReceipt> Receipt;
};

struct StartupParams
{
    std::string DeviceIdHash;
    // Empty when all went well.
    std::string ErrorReason;
};

// The service that counts events and keeps a profile of each player.
class IAppMetrics
{
public:
    virtual ~IAppMetrics() = default;

    virtual void Activate(const AppMetricsConfig& config) = 0;
    virtual void ReportEvent(const std::string& name) = 0;
    // The parameters are the text of a JSON object.
    virtual void ReportEvent(const std::string& name, const std::string& parameters) = 0;
    virtual void ReportUserProfile(const ProfileUpdate& update) = 0;
    virtual void SetUserProfileId(const std::string& id) = 0;
    virtual void ReportRevenue(const Revenue& revenue) = 0;
    // The task ends in a later frame, once the service has been activated.
    virtual Task<StartupParams> RequestStartupParams(std::vector<std::string> identifiers) = 0;
};

class LocalAppMetrics : public Object, public IAppMetrics
{
public:
    LocalAppMetrics(LocalAnalyticsBackend& backend, Preferences& preferences)
        : _backend(backend),
          _preferences(preferences)
    {
    }

    void Activate(const AppMetricsConfig& config) override;
    void ReportEvent(const std::string& name) override;
    void ReportEvent(const std::string& name, const std::string& parameters) override;
    void ReportUserProfile(const ProfileUpdate& update) override;
    void SetUserProfileId(const std::string& id) override;
    void ReportRevenue(const Revenue& revenue) override;
    Task<StartupParams> RequestStartupParams(std::vector<std::string> identifiers) override;

    // When set, RequestStartupParams returns this error instead of the device's id.
    std::string StartupError;

private:
    LocalAnalyticsBackend& _backend;
    Preferences& _preferences;
    CompletionSource<> _activation;
};
