#include "game/advertising/house/HouseAds.h"

#include "engine/app/ForeignScreens.h"
#include "game/advertising/house/HouseAdScreen.h"
#include "game/advertising/house/MediationDebugger.h"

bool HouseAds::IsCovered() const
{
    return _services.Get<ForeignScreens>().IsBusy();
}

Task<HouseAdResult> HouseAds::ShowCard(HouseAdRequest request)
{
    const auto screen = std::make_shared<HouseAdScreen>(std::move(request));
    co_await _services.Get<ForeignScreens>().RunForeignScreen(screen);
    co_return screen->Result();
}

bool HouseAds::IsScreenTouched() const
{
    return _services.Get<PointerInput>().IsFingerDown();
}

void HouseAds::SetBannerCard(const std::string& card, Callback<> onClick)
{
    _onBannerClick = std::move(onClick);
    OnBannerCardChanged(card);
}

void HouseAds::ShowDebugger(std::vector<std::string> lines)
{
    _services.Get<ForeignScreens>().RunForeignScreen(std::make_shared<MediationDebugger>(std::move(lines)));
}
