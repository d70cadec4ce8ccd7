#pragma once

#include "ads/fullscreen/FullscreenAdProvider.h"

// Makes a new provider for one ad unit.
using FullscreenCompositor = std::function<std::unique_ptr<FullscreenAdProvider>()>;

// Serves a format with one ad unit and no price floor.
class SingleFullscreenAdProvider : public Object, public IFullscreenAdProvider
{
public:
    // The second function receives the load service before the first load; it may be empty.
    SingleFullscreenAdProvider(FullscreenCompositor compositor, std::function<void(ILoadService*)> onProviderCreated);

    Task<> Initialize(FullscreenConfiguration configuration);

    FullscreenStates State() override { return _active ? _active->State() : FullscreenStates::NotInitialized; }
    Task<AdShowResult> Show(std::string placement) override;
    bool IsReady() override { return _active && _active->IsReady(); }
    ILoadService* LoadService() override { return _active ? _active->LoadService() : nullptr; }
    BidfloorContextFiller* Bidfloor() override { return _active ? _active->Bidfloor() : nullptr; }
    Task<> Dispose() override;

private:
    FullscreenCompositor _compositor;
    std::function<void(ILoadService*)> _onProviderCreated;
    std::unique_ptr<FullscreenAdProvider> _adProvider;
    // Points to _adProvider until Dispose, then null.
    FullscreenAdProvider* _active = nullptr;
};
