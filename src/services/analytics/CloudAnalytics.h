#pragma once

#include "base/events/Event.h"

#include <cstdint>
#include <string>
#include <variant>
#include <vector>

class LocalAnalyticsBackend;

struct CloudParameter
{
    std::string Name;
    std::variant<std::string, int64_t, double> Value;
};

class ICloudAnalytics
{
public:
    virtual ~ICloudAnalytics() = default;

    virtual void LogEvent(const std::string& name, const std::vector<CloudParameter>& parameters) = 0;
    virtual void SetUserProperty(const std::string& name, const std::string& value) = 0;
};

// Adds details to the cloud's crash reports.
class ICrashReporter
{
public:
    virtual ~ICrashReporter() = default;

    virtual void SetUserId(const std::string& id) = 0;
    virtual void SetCustomKey(const std::string& key, const std::string& value) = 0;
};

// The cloud's messages to this device.
class IMessaging
{
public:
    virtual ~IMessaging() = default;

    // The listener receives the token by which messages find this device, and every new token later on.
    virtual void AddTokenListener(Callback<std::string> listener) = 0;
};

class LocalCloudAnalytics : public Object, public ICloudAnalytics
{
public:
    explicit LocalCloudAnalytics(LocalAnalyticsBackend& backend) : _backend(backend) {}

    void LogEvent(const std::string& name, const std::vector<CloudParameter>& parameters) override;
    void SetUserProperty(const std::string& name, const std::string& value) override;

private:
    LocalAnalyticsBackend& _backend;
};

class LocalCrashReporter : public Object, public ICrashReporter
{
public:
    explicit LocalCrashReporter(LocalAnalyticsBackend& backend) : _backend(backend) {}

    void SetUserId(const std::string& id) override;
    void SetCustomKey(const std::string& key, const std::string& value) override;

private:
    LocalAnalyticsBackend& _backend;
};

// A token comes only when a test sends one.
class LocalMessaging : public Object, public IMessaging
{
public:
    explicit LocalMessaging(LocalAnalyticsBackend& backend) : _backend(backend) {}

    void AddTokenListener(Callback<std::string> listener) override;
    void SendToken(const std::string& token) { _tokenReceived(token); }

private:
    LocalAnalyticsBackend& _backend;
    Event<std::string> _tokenReceived;
};
