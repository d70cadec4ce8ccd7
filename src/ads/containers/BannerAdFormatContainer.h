#pragma once

#include "ads/containers/FormatContainer.h"

// Serves the banner with one ad unit, with or without a learnt price floor. Only one operation runs at a time. If a
// provider is replaced while the banner is shown, the new one shows it again.
class BannerAdFormatContainer : public FormatContainer, public IBannerAdProvider
{
public:
    BannerAdFormatContainer(std::shared_ptr<ICompositor> compositor, ServiceLocator& serviceLocator);
    ~BannerAdFormatContainer() override { Retire(); }

    Task<> Initialize(AdConfiguration configuration, AdConfiguration defaultConfiguration) override;

    BannerStates State() override { return _provider ? _provider->State() : BannerStates::NotInitialized; }
    Task<> Show(std::string placement, BannerShowParams showParams = {}) override;
    Task<> Hide() override;
    ILoadService* LoadService() override { return _provider ? _provider->LoadService() : nullptr; }
    BidfloorContextFiller* Bidfloor() override { return _provider ? _provider->Bidfloor() : nullptr; }
    Task<> Dispose() override;

private:
    struct ShowRequest
    {
        std::string Placement;
        BannerShowParams ShowParams;
    };

    Task<> ApplyFallback() override;
    // Keeps the current provider if the configuration has no banner.
    Task<> InitializeBanner(AdConfiguration configuration, bool isValidated);
    Task<> ReplayShowIfReplaced(const IBannerAdProvider* previous);
    Task<> DisposeProvider();

    IBannerAdProvider* _provider = nullptr;
    // Set from a show until the next hide.
    std::optional<ShowRequest> _request;
    // To avoid a deadlock, the fall-back lock of the base class is always taken before this one.
    Semaphore _operationLock;
};
