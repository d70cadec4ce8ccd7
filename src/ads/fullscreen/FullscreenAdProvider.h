#pragma once

#include "ads/contract/IAdBlocker.h"
#include "ads/providers/AdProvider.h"

// Makes a command or a handler for one ad unit.
template <class T>
using FullscreenFactory = std::function<std::unique_ptr<T>(const FullscreenConfiguration&)>;

// One unit of interstitials or videos: loads an ad, holds it, shows it when asked and loads the next.
class FullscreenAdProvider : public AdProvider, public IFullscreenAdProvider
{
public:
    FullscreenAdProvider(std::unique_ptr<StateMachine> machine, std::unique_ptr<ExtraDataService> extraData);
    ~FullscreenAdProvider() override { Retire(); }

    // Raised when a ready ad was discarded: it was blocked, or the service no longer has it.
    Event<> AdInvalidated;

    void AttachIsReadyCommandFactory(FullscreenFactory<IIsReadyCommand> factory);
    // Begins the first load and does not wait for it.
    Task<> Initialize(FullscreenConfiguration configuration);

    FullscreenStates State() override;
    Task<AdShowResult> Show(std::string placement) override;
    bool IsReady() override;
    Task<> Dispose() override;

protected:
    // Runs before the first load. A binding overrides it to send the parameters of the ad unit.
    virtual Task<> BeforeInitialize(FullscreenConfiguration configuration);
    bool IsLoadedAdUsable() override;

private:
    bool IsCurrentAdBlocked();
    bool IsSdkAdReady();
    void ScheduleSdkDesyncCheck();
    Task<> RecheckSdkDesync(std::shared_ptr<BaseState> readyState);
    void InvalidateLoadedAd(bool isBlocked);
    void HandleShouldLoadNewAd(const AdBlockedDTO& blocked);

    Ref<IAdBlocker> _adBlocker;
    AdFormatConfiguration _configuration;
    FullscreenFactory<IIsReadyCommand> _isReadyCommandFactory;
    std::unique_ptr<IIsReadyCommand> _isReadyCommand;
    bool _isSdkDesyncCheckPending = false;
};
