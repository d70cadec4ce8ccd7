#include "game/advertising/Advertise.h"

#include "game/advertising/Interim.h"

Advertise::Advertise(IMediationSdk& sdk) : _sdk(sdk) {}

Advertise::~Advertise() = default;

Task<> Advertise::Setup()
{
    _banner = std::make_unique<InterimProvider>(_sdk, MediationFormat::Banner);
    _interstitial = std::make_unique<InterimProvider>(_sdk, MediationFormat::Interstitial);
    _rewarded = std::make_unique<InterimProvider>(_sdk, MediationFormat::Rewarded);
    _sdk.InitializeSdk({});
    co_await Wait::Until([this] { return _sdk.IsInitialized(); });
    _interstitial->Load();
    _rewarded->Load();
    _isInitialized = true;
    OnInitialize(true);
}
