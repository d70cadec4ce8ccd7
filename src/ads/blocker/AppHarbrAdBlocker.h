#pragma once

#include "ads/blocker/AppHarbrSettings.h"
#include "ads/contract/IAdBlocker.h"
#include "base/tasks/CompletionSource.h"

class MainThreadQueue;

// Connects the ad-blocking service to the ad library: starts it before the mediation service, and passes each blocked
// ad on to the registered handlers.
class AppHarbrAdBlocker : public IAdBlocker
{
public:
    AppHarbrAdBlocker(AppHarbrSettings settings, IAdBlockerSdk& sdk, MainThreadQueue& queue);

    // Returns true if the service is running, or starts within its time limit. It is started only once: a later call
    // waits for the same start, with its own time limit.
    Task<bool> InitializeAsync(const AdSettings& adSettings);

    bool IsInitialized() const override { return _isActive; }
    Task<> InitializeBeforeMediation(const AdSettings& adSettings) override;
    Task<> InitializeAfterMediation(const AdSettings&) override { return Task<>::From(); }
    bool IsAdBlocked(const std::string& adUnitId, AdFormat adFormat) override;
    void AddCallbacksExternalHandler(IBlockerCallbacksExternalHandler& handler) override;

private:
    void OnInitializationComplete(const std::optional<std::string>& error);
    // Called on the service's thread.
    void OnAdBlockedEvent(const std::shared_ptr<const BlockerIncident>& incident);
    void OnAdBlocked(AdBlockedDTO record);

    const AppHarbrSettings _adBlockerSettings;
    IAdBlockerSdk& _sdk;
    MainThreadQueue& _queue;
    std::vector<Ref<IBlockerCallbacksExternalHandler>> _externalHandlers;
    CompletionSource<bool> _start;
    bool _isStarted = false;
    bool _isActive = false;
};
