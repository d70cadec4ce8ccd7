#pragma once

#include "base/tasks/CompletionSource.h"

class AnalyticsPlayerSettings;
class IAttribution;
class IMessaging;

// What a platform does so that the attribution service notices when the game is removed.
class AppsFlyerUninstallBase : public Object
{
public:
    virtual bool CanRun() const = 0;
    // False when it was done in an earlier run.
    virtual Task<bool> Run() = 0;
};

// Passes the messaging token of the device to the attribution service, once per installation.
class AppsFlyerUninstallAndroid : public AppsFlyerUninstallBase
{
public:
    AppsFlyerUninstallAndroid(IAttribution& attribution, IMessaging& messaging, AnalyticsPlayerSettings& settings)
        : _attribution(attribution),
          _messaging(messaging),
          _settings(settings)
    {
    }

    // Does not wait for a token, because only Run listens for one.
    bool CanRun() const override { return true; }
    Task<bool> Run() override;

private:
    void OnTokenReceived(const std::string& token);

    IAttribution& _attribution;
    IMessaging& _messaging;
    AnalyticsPlayerSettings& _settings;
    CompletionSource<> _firstToken;
};

class AppsFlyerUninstall : public Object
{
public:
    explicit AppsFlyerUninstall(AppsFlyerUninstallBase& platform) : _platform(platform) {}

    // After a failure the next start tries again.
    Task<> Run();

private:
    AppsFlyerUninstallBase& _platform;
};
