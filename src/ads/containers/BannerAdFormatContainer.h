#pragma once

#include "ads/containers/FormatContainer.h"

// The banner: one ad unit, with a learnt price floor or without. Its operations run one after the other, and a provider
// that replaces another takes over the show.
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
    // A configuration without a banner leaves the provider as it is.
    Task<> InitializeBanner(AdConfiguration configuration, bool isValidated);
    Task<> ReplayShowIfReplaced(const IBannerAdProvider* previous);
    Task<> DisposeProvider();

    IBannerAdProvider* _provider = nullptr;
    // From a show until the next hide.
    std::optional<ShowRequest> _request;
    // Taken after the lock of the fall-back, never before it.
    Semaphore _operationLock;
};
