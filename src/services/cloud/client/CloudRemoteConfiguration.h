#pragma once

#include "engine/frame/Clocks.h"
#include "services/cloud/DocumentDatabase.h"
#include "services/cloud/RemoteConfiguration.h"

class CloudConnection;
class CloudListeners;

// The remote configuration is one document of the cloud, which anybody may read.
class CloudRemoteConfiguration : public Object, public IRemoteConfiguration
{
public:
    CloudRemoteConfiguration(CloudConnection& connection, CloudListeners& listeners, Clocks& clocks);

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

    static Values ValuesOf(const StoredDocument& document);
    void ListenForUpdates();
    void OnDocument(const StoredDocument& document);

    CloudConnection& _connection;
    CloudListeners& _listeners;
    Clocks& _clocks;
    Values _defaults;
    Values _fetched;
    Values _active;
    FetchInfo _lastFetch;
    std::function<void(RemoteUpdate)> _listener;
    Listening _updates;
};
