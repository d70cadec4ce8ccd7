#include "ads/fullscreen/SingleFullscreenAdProvider.h"

SingleFullscreenAdProvider::SingleFullscreenAdProvider(
    FullscreenCompositor compositor, std::function<void(ILoadService*)> onProviderCreated)
    : _compositor(std::move(compositor)),
      _onProviderCreated(std::move(onProviderCreated))
{
}

Task<> SingleFullscreenAdProvider::Initialize(FullscreenConfiguration configuration)
{
    _adProvider = _compositor();
    _active = _adProvider.get();
    if (_onProviderCreated)
        _onProviderCreated(_adProvider->LoadService());
    co_await _adProvider->Initialize(configuration);
}

Task<AdShowResult> SingleFullscreenAdProvider::Show(std::string placement)
{
    return _active ? _active->Show(std::move(placement)) : Task<AdShowResult>::From(NoReadyShowResult());
}

Task<> SingleFullscreenAdProvider::Dispose()
{
    FullscreenAdProvider* provider = std::exchange(_active, nullptr);
    return provider ? provider->Dispose() : Task<>::From();
}
