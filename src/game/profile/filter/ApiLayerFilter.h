#pragma once

#include "base/json/Archive.h"
#include "game/profile/filter/RemoteFilterBase.h"

struct ApiLayerSettings
{
    // These two come from the build settings.
    std::string Host;
    std::string APIKey;

    int RequestTimeOutSecond = 5;
};

// A service that names the bad words of a text.
class ApiLayerFilter : public RemoteFilterBase
{
public:
    ApiLayerFilter(HttpClient& web, ApiLayerSettings settings) : RemoteFilterBase(web), _settings(std::move(settings))
    {
    }

    Task<BadWordFilterResult> Find(std::string text, CancelToken token) override
    {
        return SendWebRequestAsync(std::move(text), token);
    }

protected:
    HttpRequest SetupEngineWebRequest(const std::string& text) const override;
    std::optional<BadWordFilterResult> ParseFromJson(const std::string& json) const override;
    std::string GetFilterName() const override { return "ApiLayerFilter"; }

private:
    const ApiLayerSettings _settings;
};

class ApiLayerProvider : public IFilterProvider
{
public:
    explicit ApiLayerProvider(HttpClient& web) : _web(web) {}

    ApiLayerSettings Settings;

    bool IsValid() const override { return !Settings.APIKey.empty(); }
    std::shared_ptr<IBadWordFilter> Get() override { return std::make_shared<ApiLayerFilter>(_web, Settings); }

    void Fields(Archive& a)
    {
        a("IsUse", IsUse);
        a("RequestTimeOutSecond", Settings.RequestTimeOutSecond);
    }

private:
    HttpClient& _web;
};
