#pragma once

#include "engine/frame/Clocks.h"
#include "services/cloud/CloudServer.h"
#include "services/cloud/RemoteConfiguration.h"

// Remote configuration from the cloud that is played inside the process.
class LocalRemoteConfiguration : public Object, public IRemoteConfiguration
{
public:
    LocalRemoteConfiguration(CloudServer& server, Clocks& clocks);

    Task<> SetDefaults(std::map<std::string, RemoteValue> values) override;
    Task<> Fetch(double cacheSeconds) override;
    Task<bool> Activate() override;
    FetchInfo LastFetch() const override { return _lastFetch; }

    std::string GetText(std::string_view key) const override;
    int64_t GetInt64(std::string_view key) const override;
    double GetDouble(std::string_view key) const override;
    bool GetBool(std::string_view key) const override;

    void SetUpdateListener(std::function<void(RemoteUpdate)> listener) override { _listener = std::move(listener); }

private:
    using Values = std::map<std::string, std::string, std::less<>>;

    void OnUpdated(const std::vector<std::string>& keys);
    void Fail(FetchFailure reason, const char* text);

    CloudServer& _server;
    Clocks& _clocks;
    Values _defaults;
    Values _fetched;
    Values _active;
    FetchInfo _lastFetch;
    std::function<void(RemoteUpdate)> _listener;
};
